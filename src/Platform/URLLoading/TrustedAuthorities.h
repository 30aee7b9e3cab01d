#pragma once

#include <QSslConfiguration>

// Who may vouch for a server.
class TrustedAuthorities
{
public:
    // Adds the authorities of a PEM file to those that the system trusts, for every connection made from now on. False
    // when it holds none.
    static bool add(const QString &pemFile);

    static QSslConfiguration configuration();
};
