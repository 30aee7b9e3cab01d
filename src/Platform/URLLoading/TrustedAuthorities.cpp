#include "Platform/URLLoading/TrustedAuthorities.h"

#include <QSslCertificate>

#include <mutex>

namespace {

std::mutex mutex;

struct Trust
{
    QList<QSslCertificate> added;
    QSslConfiguration configuration = QSslConfiguration::defaultConfiguration();
    bool isComplete = true;
};

Trust &trust()
{
    static auto *trust = new Trust;
    return *trust;
}

// Reading them takes longer than building the first screen, so it's left to the thread of the first request.
const QList<QSslCertificate> &systemAuthorities()
{
    static const auto *authorities = new QList(QSslConfiguration::systemCaCertificates());
    return *authorities;
}

} // namespace

bool TrustedAuthorities::add(const QString &pemFile)
{
    const QList<QSslCertificate> authorities = QSslCertificate::fromPath(pemFile);
    if (authorities.isEmpty())
        return false;
    std::lock_guard guard(mutex);
    trust().added += authorities;
    trust().isComplete = false;
    return true;
}

QSslConfiguration TrustedAuthorities::configuration()
{
    std::lock_guard guard(mutex);
    auto &[added, configuration, isComplete] = trust();
    // Setting an explicit list stops Qt from loading the system's certificates on demand.
    if (!std::exchange(isComplete, true))
        configuration.setCaCertificates(systemAuthorities() + added);
    return configuration;
}
