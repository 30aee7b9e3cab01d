#pragma once

#include <QSslCertificate>
#include <QString>

// The system's evaluation of a server's certificate chain.
enum class TrustResult {
    Proceed,
    Ask, // recoverable failure: expired, unknown authority or host name mismatch
    Deny,
};

// A server trust evaluation or a request for credentials, which must be answered before the request continues.
struct AuthenticationChallenge
{
    enum class Method { ServerTrust, Basic, Digest };

    Method method = Method::ServerTrust;
    QString host = {};
    int port = 0;

    TrustResult trust = TrustResult::Deny;
    QList<QSslCertificate> certificates = {}; // leaf certificate first

    QString realm = {};
    int previousFailures = 0;
};

struct ChallengeAnswer
{
    enum Kind {
        Usual, // default handling: use the system's trust; return the 401 response for a password challenge
        Accept,
        Refuse,
    };

    Kind kind = Usual;
    QString user = {};
    QString password = {};
};
