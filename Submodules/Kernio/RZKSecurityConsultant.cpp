/*
 * Answers an authentication challenge by checks in a fixed order: a missing agent refuses even
 * server trust, and server trust is settled before earlier failures or the password matter.
 */
#include "Kernio/RZKSecurityConsultant.h"

#include "Kernio/RZKAgent.h"

ChallengeAnswer RZKSecurityConsultant::dealWithAuthenticationChallenge(const AuthenticationChallenge &challenge,
                                                                       const RZKAgent *agent) const
{
    if (!agent)
        return {ChallengeAnswer::Refuse};
    if (challenge.method == AuthenticationChallenge::Method::ServerTrust)
        return {ChallengeAnswer::Usual};
    if (challenge.previousFailures > 0)
        return {ChallengeAnswer::Refuse};
    return {ChallengeAnswer::Accept, agent->user, agent->password};
}
