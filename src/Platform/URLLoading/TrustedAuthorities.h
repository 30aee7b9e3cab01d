#pragma once

#include <QSslConfiguration>

// The trusted certificate authorities.
class TrustedAuthorities
{
public:
    // Trusts the authorities in a PEM file, in addition to the system's, for all new connections. Returns false if the
    // file contains none.
    static bool add(const QString &pemFile);

    static QSslConfiguration configuration();
};
