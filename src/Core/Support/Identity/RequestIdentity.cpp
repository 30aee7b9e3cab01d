/*
 * Holds the process's one RequestIdentity behind a mutex and builds from it, the bundle and the
 * device what requests say about their sender. Readers get a copy through current(), and writers
 * edit the original in place through change(). The other functions read the bundle, the system or
 * the network state and don't take the lock, except baseRequestParameters(), which takes a copy
 * first.
 */
#include "Core/Support/Identity/RequestIdentity.h"

#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <QCryptographicHash>
#include <QSysInfo>
#include <QUuid>

#include <mutex>

namespace {

struct SharedIdentity
{
    std::mutex mutex;
    RequestIdentity identity;
};

SharedIdentity &shared()
{
    // A mutex can be neither copied nor moved, so the object must be constructed in place from the
    // lambda's result.
    return singleton([] { return SharedIdentity(); });
}

} // namespace

RequestIdentity RequestIdentity::current()
{
    std::lock_guard guard(shared().mutex);
    return shared().identity;
}

void RequestIdentity::change(const std::function<void(RequestIdentity &)> &change)
{
    // The callback runs under the lock, which isn't recursive, so it must not call current() or
    // change(). Several fields set in one callback become visible to readers together.
    std::lock_guard guard(shared().mutex);
    change(shared().identity);
    if (shared().identity.authToken.isEmpty())
        shared().identity.authToken = QString(); // null, because an empty string would be sent
}

QString accountFingerprint(const QString &authToken)
{
    // Gives 64 hexadecimal digits, the same for the same token, from which the token can't be read
    // back. An empty token also gives a digest, not an empty string.
    return QCryptographicHash::hash(authToken.toUtf8(), QCryptographicHash::Sha256).toHex();
}

QString affiliateIdentifier()
{
    const QVariantMap identifiers = Bundle::main()->info().value("AffiliateIdentifiers").toMap();
    return identifiers.value(Device::isTablet() ? "tablet" : "phone").toString();
}

QString webSiteIdentifier()
{
    return Bundle::main()->info().value("WebSiteIdentifier").toString();
}

QString appShortVersion()
{
    return Bundle::main()->shortVersion();
}

QString appVersionWithDevice()
{
    return appShortVersion() + (Device::isTablet() ? "-ipad" : "-iphone");
}

QString systemVersion()
{
    static const QString version = QSysInfo::productVersion(); // read from a file
    return version;
}

QString hardwareMachineName()
{
    return QSysInfo::currentCpuArchitecture();
}

QString userAgentString()
{
    // One arg() call with all values replaces the markers in a single pass, so a percent sign
    // inside a value isn't taken for a marker.
    return QString("Resvana.App/%1 %2/%3; Type: %4; AppStore: apple; Brand: Apple; Model: %5;")
        .arg(appShortVersion(), QSysInfo::productType(), systemVersion(), Device::isTablet() ? "tablet" : "phone",
             hardwareMachineName());
}

// Ad tracking is unavailable, so this is the value that devices report when it is disabled.
QString advertisingIdentifier()
{
    return QUuid().toString(QUuid::WithoutBraces);
}

QString networkTypeName()
{
    const NetworkState network = NetworkMonitor::state();
    if (!network.isOnline())
        return "none";
    // There are only three answers: a cellular connection of any generation is "3g", and any other
    // connection, even a wired one, is "wifi".
    return network.isCellular() ? "3g" : "wifi";
}

QVariantMap baseRequestParameters()
{
    // One copy for all fields, so that latitude and longitude belong to the same moment even if
    // another thread changes the identity meanwhile.
    const RequestIdentity identity = RequestIdentity::current();
    return {{"device_id", identity.deviceID},
            {"user_os", systemVersion()},
            {"user_version", appVersionWithDevice()},
            {"user_latitude", identity.latitude},
            {"user_longitude", identity.longitude},
            {"network_type", networkTypeName()},
            {"bt", 1}};
}
