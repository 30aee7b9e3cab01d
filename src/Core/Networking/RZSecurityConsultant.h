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

    // The certificate of the stand-in servers, in DER form, which replaces the bundled ones. They make a new one at
    // each start.
    static void setStandInCertificate(const QByteArray &certificate);

private:
    bool isPinned(const AuthenticationChallenge &challenge) const;

    std::shared_ptr<const Bundle> bundle_;
};
