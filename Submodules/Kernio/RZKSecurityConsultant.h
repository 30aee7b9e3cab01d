#pragma once

#include "Platform/URLLoading/AuthenticationChallenge.h"

struct RZKAgent;

// Handles server trust and password challenges. Called on the loading thread; must not block.
class RZKSecurityConsultant
{
public:
    virtual ~RZKSecurityConsultant() = default;
    // Uses the system's trust evaluation and sends the agent's password once. Challenges from hosts without an agent
    // are rejected.
    virtual ChallengeAnswer dealWithAuthenticationChallenge(const AuthenticationChallenge &challenge,
                                                            const RZKAgent *agent) const;
};
