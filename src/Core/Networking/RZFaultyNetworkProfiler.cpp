/*
 * Gathers what is known about the connection after a failed request: carrier, country, network
 * type and the addresses that the production hosts resolve to. The work runs in the background and
 * hands a finished profile to the completion there; skrellInfo then turns it into a map for
 * logging.
 */
#include "Core/Networking/RZFaultyNetworkProfiler.h"

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <QHostInfo>

QVariantMap RZNetworkProfile::skrellInfo() const
{
    QVariantMap info{{"carrier_name", carrierName},
                     {"carrier_country_code", carrierCountryCode},
                     {"network_type", networkType},
                     {"resolved_iphone_xml", resolvedIPsForIphoneXML},
                     {"resolved_secure_iphone_xml", resolvedIPsForSecureIphoneXML}};
    // A string converts to a list of one element, so this one test drops empty texts and empty
    // lists alike. The error isn't part of the map.
    info.removeIf([](const auto &entry) { return entry.value().toStringList().join(QString()).isEmpty(); });
    return info;
}

void RZFaultyNetworkProfiler::startAnalyzingNetworkError(const Error &error, Completion completion)
{
    // Read before the switch to the background, while still on the caller's main thread.
    const QString country = ApplicationServices::shared().operatorCountryCode().code();
    DispatchQueue::background().async([error, country, completion = std::move(completion)] {
        const auto servers = RZServerConfigurationManager::instance().production();
        completion({.carrierName = NetworkMonitor::state().carrierName,
                    .carrierCountryCode = country,
                    .networkType = networkTypeName(),
                    .resolvedIPsForIphoneXML = resolveIPsForHost(servers->xmlUrl.host()),
                    .resolvedIPsForSecureIphoneXML = resolveIPsForHost(servers->xmlSecureUrl.host()),
                    .error = error});
    });
}

// The lookup blocks until it is answered, so don't call this on the main thread. A failed lookup
// gives an empty list, which skrellInfo leaves out.
QStringList RZFaultyNetworkProfiler::resolveIPsForHost(const QString &host)
{
    QStringList addresses;
    for (const QHostAddress &address : QHostInfo::fromName(host).addresses())
        addresses += address.toString();
    return addresses;
}
