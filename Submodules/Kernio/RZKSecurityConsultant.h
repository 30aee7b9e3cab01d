#pragma once

#include "Platform/URLLoading/AuthenticationChallenge.h"

struct RZKAgent;

// Decides what servers are told that ask for trust or for a password. Called on the loading thread: it doesn't wait.
class RZKSecurityConsultant
{
public:
    virtual ~RZKSecurityConsultant() = default;
    // Trusts whom the system trusts, and says the agent's password once. Nobody else is dealt with: there is no agent
    // for them.
    virtual ChallengeAnswer dealWithAuthenticationChallenge(const AuthenticationChallenge &challenge,
                                                            const RZKAgent *agent) const;
};
