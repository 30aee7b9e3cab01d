#pragma once

#include <QSslConfiguration>

// A certificate authority of this machine's own, made at the first start. It vouches for loopback hosts only.
class LocalAuthority
{
public:
    // Keeps its certificate and its key in the folder.
    explicit LocalAuthority(const QString &folder);

    // What clients have to trust.
    QString certificatePath() const { return certificatePath_; }
    // Empty when all is well.
    QString error() const { return error_; }

    // What a server shows to its clients.
    QSslConfiguration valid() const { return issue(-1, 365); }
    QSslConfiguration expired() const { return issue(-60, -30); }

private:
    QSslConfiguration issue(int firstDay, int lastDay) const;

    QString certificatePath_;
    QString error_;
    QByteArray certificate_;
    QByteArray key_;
};
