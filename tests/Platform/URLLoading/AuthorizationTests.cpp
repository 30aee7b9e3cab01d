/*
 * Checks how a server's demand for a password is read and how the answering header is built.
 * demanding makes a 401 response with a given WWW-Authenticate header, which goes to
 * passwordChallenge to pick a scheme or to authorization to compute the reply. md5 lets the test
 * work out the expected digest independently.
 */
#include "Platform/URLLoading/Authorization.h"

#include <gtest/gtest.h>

#include <QCryptographicHash>
#include <QRegularExpression>

namespace {

URLResponse demanding(const QString &header)
{
    return {.status = 401, .headers = {{"WWW-Authenticate", header}}};
}

QString md5(const QString &text)
{
    return QString::fromLatin1(QCryptographicHash::hash(text.toUtf8(), QCryptographicHash::Md5).toHex());
}

} // namespace

TEST(AuthorizationTests, ChoosesSafestSupportedScheme)
{
    using Method = AuthenticationChallenge::Method;
    // An empty method means that no challenge is expected. A comma may separate schemes, separate
    // parameters or belong to a quoted realm. Digest wins over Basic, but not with SHA-256, where
    // the choice falls on Basic and its own realm "a".
    const struct
    {
        QString header;
        std::optional<Method> method;
        QString realm;
    } cases[] = {
        {R"(Basic realm="rooms, and more")", Method::Basic, "rooms, and more"},
        {R"(basic realm=rooms)", Method::Basic, "rooms"},
        {R"(Basic realm="a", Digest realm="b", nonce="n")", Method::Digest, "b"},
        {R"(Digest realm="b", algorithm=SHA-256, nonce="n", Basic realm="a")", Method::Basic, "a"},
        {R"(Negotiate)", {}, ""},
        {"", {}, ""},
    };
    for (const auto &[header, method, realm] : cases) {
        const auto challenge = passwordChallenge(demanding(header));
        ASSERT_EQ(challenge.has_value(), method.has_value()) << header.toStdString();
        if (challenge) {
            EXPECT_EQ(challenge->method, *method) << header.toStdString();
            EXPECT_EQ(challenge->realm, realm);
        }
    }
    // The header alone is no challenge; the status matters too.
    EXPECT_FALSE(passwordChallenge({.status = 200, .headers = {{"WWW-Authenticate", "Basic realm=a"}}}));
}

TEST(AuthorizationTests, ComputesDigestWithoutRevealingPassword)
{
    const URLRequest request{.url = QUrl("http://www.nowhere.org/dir/index.html")};
    const ChallengeAnswer answer{ChallengeAnswer::Accept, "Mufasa", "CircleOfLife"};
    const QString challengeParameters =
        R"(Digest realm="testrealm@host.com", nonce="dcd98b7102dd2f0e8b11d0f600bfb0c093", opaque="5c")";
    // Without qop the digest depends on nothing random, so the whole header can be compared with a
    // fixed text.
    EXPECT_EQ(authorization(request, demanding(challengeParameters), answer),
              R"(Digest username="Mufasa", realm="testrealm@host.com", nonce="dcd98b7102dd2f0e8b11d0f600bfb0c093", )"
              R"(uri="/dir/index.html", opaque="5c", response="1949323746fe6a43ef61f9606e7febea")");

    const QString given = authorization(request, demanding(challengeParameters + R"(, qop="auth,auth-int")"), answer);
    // With qop the client adds a random cnonce, so the response differs between calls. The test
    // reads the cnonce back from the header and recomputes the proof from it. Of the two offered
    // values, "auth" must be chosen.
    const QRegularExpression proof(R"re(qop=auth, nc=00000001, cnonce="(\w+)", response="(\w+)")re");
    const auto own = proof.match(given);
    ASSERT_TRUE(own.hasMatch()) << given.toStdString();
    EXPECT_EQ(own.captured(2),
              md5(md5("Mufasa:testrealm@host.com:CircleOfLife") + ":dcd98b7102dd2f0e8b11d0f600bfb0c093:00000001:"
                  + own.captured(1) + ":auth:" + md5("GET:/dir/index.html")));
}
