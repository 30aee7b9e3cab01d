/*
 * Points the store, map, geocoder, ride, push and backend services at the servers of one JSON
 * description, taken from the environment or handed in by a caller.
 */
#include "Shell/ServersAtStart.h"

#include "Core/Networking/RZSecurityConsultant.h"
#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Rides/RZUberManager.h"
#include "Platform/AppStore/AppStore.h"
#include "Platform/MapServices/MapService.h"
#include "Platform/Notifications/UserNotifications.h"
#include "Platform/Positioning/CLGeocoder.h"
#include "Platform/URLLoading/TrustedAuthorities.h"

#include <QJsonDocument>

bool useServersNamedAtStart()
{
    // An unset variable, malformed JSON and JSON that isn't an object all end up as an empty map,
    // and then no address is changed.
    const QVariantMap servers = QJsonDocument::fromJson(qgetenv("RESVANA_SERVERS")).toVariant().toMap();
    if (servers.isEmpty())
        return false;
    useServers(servers);
    return true;
}

void useServers(const QVariantMap &servers)
{
    // Each value is set on every call, so a missing key passes on an empty value and doesn't keep
    // the earlier one.
    AppStore::setAddress(QUrl(servers["storeUrl"].toString()));
    TrustedAuthorities::add(servers["certificateAuthority"].toString());
    RZSecurityConsultant::setStandInCertificate(QByteArray::fromBase64(servers["certificate"].toByteArray()));
    RZServerConfigurationManager::instance().setProduction(servers);
    CLGeocoder::setService(QUrl(servers["geocoderUrl"].toString()));
    MapService::setAddress(QUrl(servers["mapsUrl"].toString()));
    RZUberManager::setService(QUrl(servers["ridesUrl"].toString()));
    UserNotifications::shared().setPushService(QUrl(servers["pushUrl"].toString()));
}
