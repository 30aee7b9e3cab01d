#pragma once

#include <QSslConfiguration>

// A local certificate authority, created on first start. It signs only for loopback hosts.
class LocalAuthority
{
public:
    // Keeps its certificate and its key in the folder.
    explicit LocalAuthority(const QString &folder);

    // The root certificate that clients must trust.
    QString certificatePath() const { return certificatePath_; }
    // Empty on success.
    QString error() const { return error_; }

    // TLS configurations for a server.
    QSslConfiguration valid() const { return issue(-1, 365); }
    QSslConfiguration expired() const { return issue(-60, -30); }

private:
    QSslConfiguration issue(int firstDay, int lastDay) const;

    QString certificatePath_;
    QString error_;
    QByteArray certificate_;
    QByteArray key_;
};
