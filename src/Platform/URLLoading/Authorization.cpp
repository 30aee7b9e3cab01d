/*
 * Reads the password schemes offered by a 401 response and builds the matching Authorization
 * header. passwordChallenge() tells the caller which credentials are wanted, and authorization()
 * then answers from the same response. Both go through digestChallenge(), so they agree on the
 * scheme: Digest with MD5 if offered, otherwise Basic.
 */
#include "Platform/URLLoading/Authorization.h"

#include <QCryptographicHash>
#include <QRegularExpression>
#include <QUuid>

namespace {

using Parameters = QHash<QString, QString>;

// A server may offer several schemes in one header: Digest realm="a", nonce="b", Basic realm="a".
std::optional<Parameters> challengeParameters(const URLResponse &response, const QString &scheme)
{
    static const QString parameter = R"re(([\w-]+)\s*=\s*(?:"([^"]*)"|([^\s,"]+)))re";
    // The scheme must follow the start or a comma. In the example above, the Digest list ends
    // after nonce, because Basic isn't followed by an equals sign.
    const QRegularExpression offer("(?:^|,)\\s*" + scheme + "\\b((?:[\\s,]*" + parameter + ")*)",
                                   QRegularExpression::CaseInsensitiveOption);
    const auto offered = offer.match(response.headers.value(u"WWW-Authenticate"));
    if (!offered.hasMatch())
        return {};
    Parameters parameters;
    // The list is matched again because a repeated group keeps only its last match. One of groups
    // 2 and 3 is empty, so joining them yields the value, quoted or not.
    for (const auto &match : QRegularExpression(parameter).globalMatch(offered.captured(1)))
        parameters.insert(match.captured(1).toLower(), match.captured(2) + match.captured(3));
    return parameters;
}

// Prefer Digest, which doesn't reveal the password.
std::optional<Parameters> digestChallenge(const URLResponse &response)
{
    const auto parameters = challengeParameters(response, "Digest");
    // A missing algorithm means MD5. With another one, such as SHA-256, the result is empty and
    // passwordChallenge() goes on to look for Basic.
    const bool isSupported =
        parameters && parameters->value("algorithm", "MD5").compare(u"MD5", Qt::CaseInsensitive) == 0;
    return isSupported ? parameters : std::nullopt;
}

QString md5(const QStringList &parts)
{
    return QString::fromLatin1(QCryptographicHash::hash(parts.join(u':').toUtf8(), QCryptographicHash::Md5).toHex());
}

QString digest(const URLRequest &request, const Parameters &challengeParameters, const ChallengeAnswer &answer)
{
    // The path and query, such as /a?b=1, go into both the hash and the uri field; the two must
    // match for the server to get the same result.
    const QString address =
        QString::fromLatin1(request.url.toEncoded(QUrl::RemoveScheme | QUrl::RemoveAuthority | QUrl::RemoveFragment));
    const QString realm = challengeParameters.value("realm"), nonce = challengeParameters.value("nonce");
    const QString who = md5({answer.user, realm, answer.password});
    const QString what = md5({request.method, address});
    QString header = QStringLiteral(R"(Digest username="%1", realm="%2", nonce="%3", uri="%4")")
                         .arg(answer.user, realm, nonce, address);
    if (challengeParameters.contains("opaque"))
        header += QStringLiteral(R"(, opaque="%1")").arg(challengeParameters.value("opaque"));
    // Without qop=auth the older form applies, whose hash has no count or client nonce.
    if (!challengeParameters.value("qop").split(u',').contains(u"auth"))
        return header + QStringLiteral(R"(, response="%1")").arg(md5({who, nonce, what}));
    const QString count = "00000001", own = QUuid::createUuid().toString(QUuid::Id128);
    return header
        + QStringLiteral(R"(, qop=auth, nc=%1, cnonce="%2", response="%3")")
              .arg(count, own, md5({who, nonce, count, own, "auth", what}));
}

} // namespace

std::optional<AuthenticationChallenge> passwordChallenge(const URLResponse &response)
{
    using Method = AuthenticationChallenge::Method;
    if (response.status != 401)
        return {};
    if (const auto digest = digestChallenge(response))
        return AuthenticationChallenge{.method = Method::Digest, .realm = digest->value("realm")};
    if (const auto basic = challengeParameters(response, "Basic"))
        return AuthenticationChallenge{.method = Method::Basic, .realm = basic->value("realm")};
    return {};
}

QString authorization(const URLRequest &request, const URLResponse &response, const ChallengeAnswer &answer)
{
    if (const auto challengeParameters = digestChallenge(response))
        return digest(request, *challengeParameters, answer);
    // Assumes Basic once Digest is ruled out, which holds if passwordChallenge() returned a
    // challenge for this response. User a with password b gives a:b, encoded as YTpi.
    return "Basic " + QString::fromLatin1((answer.user + u':' + answer.password).toUtf8().toBase64());
}
