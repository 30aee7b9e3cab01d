/*
 * Presents certificate and password challenges to the security consultant and checks whether it
 * accepts, refuses or leaves them to the usual handling. Pinning is switched on by an experiment
 * variant that lives as long as the local object, so the order of statements in a test decides
 * which rule applies.
 */
#include "Core/Networking/RZSecurityConsultant.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Kernio/RZKAgent.h"
#include "Platform/URLLoading/TestServer.h"

class RZSecurityConsultantTests : public testing::Test
{
protected:
    RZSecurityConsultantTests()
    {
        // The temporary folder serves as the bundle, and this file in it holds the certificate to
        // pin.
        QFile pinned(folder_.filePath("derp.der"));
        EXPECT_TRUE(pinned.open(QFile::WriteOnly));
        pinned.write(certificateOf("localhost").toDer());
    }

    static QSslCertificate certificateOf(const QString &server)
    {
        return TestCertificates::shared().server(server).localCertificate();
    }

    ChallengeAnswer::Kind trust(TrustResult result, const QString &server, bool hasAgent = true) const
    {
        const RZKAgent agent;
        // A new consultant for each question, so no answer depends on an earlier one.
        const RZSecurityConsultant consultant(std::make_shared<Bundle>(folder_.path()));
        const AuthenticationChallenge challenge{
            .host = "a.test", .trust = result, .certificates = {certificateOf(server)}};
        return consultant.dealWithAuthenticationChallenge(challenge, hasAgent ? &agent : nullptr).kind;
    }

private:
    QTemporaryDir folder_;
};

TEST_F(RZSecurityConsultantTests, UsesSystemTrustUnlessPinningIsOn)
{
    EXPECT_EQ(trust(TrustResult::Ask, "elsewhere"), ChallengeAnswer::Usual);
    // Without an agent the challenge is refused even if the system trusts the server.
    EXPECT_EQ(trust(TrustResult::Proceed, "localhost", false), ChallengeAnswer::Refuse);
    const ExperimentVariant pinning("ios_flip_the_coin_iphone", 1);
    EXPECT_EQ(trust(TrustResult::Proceed, "localhost"), ChallengeAnswer::Accept);
    EXPECT_EQ(trust(TrustResult::Proceed, "elsewhere"), ChallengeAnswer::Refuse);
    // Pinning adds to the system's verdict: the right certificate doesn't help when the system has
    // doubts.
    EXPECT_EQ(trust(TrustResult::Ask, "localhost"), ChallengeAnswer::Refuse);
}

TEST_F(RZSecurityConsultantTests, PinsCertificateOfStandInServers)
{
    const ExperimentVariant pinning("ios_flip_the_coin_iphone", 1);
    // Takes the place of the certificate in the bundle, so localhost, accepted until now, is
    // refused.
    RZSecurityConsultant::setStandInCertificate(certificateOf("elsewhere").toDer());
    EXPECT_EQ(trust(TrustResult::Proceed, "elsewhere"), ChallengeAnswer::Accept);
    EXPECT_EQ(trust(TrustResult::Proceed, "localhost"), ChallengeAnswer::Refuse);
}

TEST_F(RZSecurityConsultantTests, SendsPasswordOnce)
{
    const RZKAgent agent{.user = "traveller", .password = "secret"};
    const RZSecurityConsultant consultant;
    AuthenticationChallenge challenge{.method = AuthenticationChallenge::Method::Basic};
    const ChallengeAnswer response = consultant.dealWithAuthenticationChallenge(challenge, &agent);
    EXPECT_EQ(response.kind, ChallengeAnswer::Accept);
    EXPECT_EQ(response.user + response.password, "travellersecret");
    // A previous failure means the password was rejected, and sending it again would change
    // nothing.
    challenge.previousFailures = 1;
    EXPECT_EQ(consultant.dealWithAuthenticationChallenge(challenge, &agent).kind, ChallengeAnswer::Refuse);
}
