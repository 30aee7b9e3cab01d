#pragma once

#include "Kernio/RZKSecurityConsultant.h"
#include "Platform/Storage/Bundle.h"

// Pins the bundled server certificates while an experiment enables it.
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
