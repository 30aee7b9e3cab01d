/*
 * Answers authentication challenges for the backend's connections. Server trust challenges are
 * checked against a pinned certificate while the experiment is in variant 1; the base class
 * answers everything else.
 */
#include "Core/Networking/RZSecurityConsultant.h"

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Singletons.h"

namespace {

struct StandInCertificate
{
    QByteArray der;
};

} // namespace

// The value is shared by all consultants in the process. An empty certificate brings the bundled
// ones back.
void RZSecurityConsultant::setStandInCertificate(const QByteArray &certificate)
{
    singleton<StandInCertificate>().der = certificate;
}

ChallengeAnswer RZSecurityConsultant::dealWithAuthenticationChallenge(const AuthenticationChallenge &challenge,
                                                                      const RZKAgent *agent) const
{
    const bool isAboutTrust = challenge.method == AuthenticationChallenge::Method::ServerTrust;
    if (!isAboutTrust || trackVariant(tagForDevice("ios_flip_the_coin")) != 1)
        return RZKSecurityConsultant::dealWithAuthenticationChallenge(challenge, agent);
    // Pinning adds to the system's verdict and doesn't replace it: a pinned certificate that the
    // system rejects is still refused.
    const bool isTrusted = challenge.trust == TrustResult::Proceed && isPinned(challenge);
    return {isTrusted ? ChallengeAnswer::Accept : ChallengeAnswer::Refuse};
}

bool RZSecurityConsultant::isPinned(const AuthenticationChallenge &challenge) const
{
    const auto production = RZServerConfigurationManager::instance().production();
    const bool isJSONHost = challenge.host == production->xmlUrl.host();
    const QByteArray &standIn = singleton<StandInCertificate>().der;
    // The production JSON host has its own file, and every other host is compared with the second
    // one.
    const QByteArray pinned = standIn.isEmpty() ? bundle_->data(isJSONHost ? "iphone-xml.der" : "derp.der") : standIn;
    // A missing file or an empty chain means refusal. The comparison covers the whole first
    // certificate, so a renewed one needs a new bundled file.
    return !pinned.isEmpty() && !challenge.certificates.isEmpty() && challenge.certificates.first().toDer() == pinned;
}
