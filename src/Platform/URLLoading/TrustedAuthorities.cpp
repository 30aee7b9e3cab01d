#include "Platform/URLLoading/TrustedAuthorities.h"

#include <QSslCertificate>

#include <mutex>

namespace {

std::mutex mutex;

QSslConfiguration &current()
{
    static auto *configuration = new QSslConfiguration(QSslConfiguration::defaultConfiguration());
    return *configuration;
}

} // namespace

bool TrustedAuthorities::add(const QString &pemFile)
{
    const QList<QSslCertificate> authorities = QSslCertificate::fromPath(pemFile);
    if (authorities.isEmpty())
        return false;
    std::lock_guard guard(mutex);
    // Setting an explicit list stops Qt from loading the system's certificates on demand.
    QList<QSslCertificate> trusted = current().caCertificates();
    if (trusted.isEmpty())
        trusted = QSslConfiguration::systemCaCertificates();
    current().setCaCertificates(trusted + authorities);
    return true;
}

QSslConfiguration TrustedAuthorities::configuration()
{
    std::lock_guard guard(mutex);
    return current();
}
