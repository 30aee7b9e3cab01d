#pragma once

#include "Kernio/RZKSecurityConsultant.h"
#include "Platform/Storage/Bundle.h"

// While an experiment says so, trusts the servers by the very certificates that the application is shipped with.
class RZSecurityConsultant : public RZKSecurityConsultant
{
public:
    explicit RZSecurityConsultant(std::shared_ptr<const Bundle> bundle = Bundle::main()) : bundle_(std::move(bundle)) {}

    ChallengeAnswer dealWithAuthenticationChallenge(const AuthenticationChallenge &challenge,
                                                    const RZKAgent *agent) const override;

private:
    bool isPinned(const AuthenticationChallenge &challenge) const;

    std::shared_ptr<const Bundle> bundle_;
};
