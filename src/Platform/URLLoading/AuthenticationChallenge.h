#pragma once

#include <QSslCertificate>
#include <QString>

// What the system makes of a server's certificates.
enum class TrustResult {
    Proceed,
    Ask, // only somebody who knows more could accept them: an expired one, an unknown authority, another name
    Deny,
};

// What a server wants to see before the request goes on: trust in its certificates, or a name and password.
struct AuthenticationChallenge
{
    enum class Method { ServerTrust, Basic, Digest };

    Method method = Method::ServerTrust;
    QString host = {};
    int port = 0;

    TrustResult trust = TrustResult::Deny;
    QList<QSslCertificate> certificates = {}; // the server's own first

    QString realm = {};
    int previousFailures = 0;
};

struct ChallengeAnswer
{
    enum Kind {
        Usual, // trust what the system trusts; let an unanswered demand for a password come back as the answer
        Accept,
        Refuse,
    };

    Kind kind = Usual;
    QString user = {};
    QString password = {};
};
