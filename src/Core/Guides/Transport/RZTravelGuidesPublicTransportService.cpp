/*
 * Fetches and stores two kinds of transport data: all stations of a city, and the one station
 * nearest to a property. A city's response goes into a file of its guide folder and, parsed, into
 * maps_, from which later calls are answered before the file is read. A property's station goes
 * into one shared dictionary in the key-value storage, with the property's ID as the key. Both
 * come back through the same parsing as a fresh response.
 */
#include "Core/Guides/Transport/RZTravelGuidesPublicTransportService.h"

#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/Places/SavedPlaces.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Guides/RZKGetPublicTransportStationsRequestConfig.h"
#include "Core/Networking/Requests/Guides/RZKPublicTransportNearHotelRequestConfig.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/PropertyList.h"

namespace {

const QString hotelStationsKey = QStringLiteral("RZHotelPublicTransportStorageKey");

QString transportFile(qint64 ufi)
{
    return offlineFolderForUFI(ufi) + "/publicTransport";
}

QVariantMap storedHotelStations()
{
    return KeyValueStorage::defaultStorage().objectForKey(hotelStationsKey, KeyValueStorageUserDomain).toMap();
}

// These records have one place and the type "train", where those of a city have a list of
// positions and "rail". ID stays 0 and lines stays empty.
RZTransportStation hotelStation(const QVariantMap &record)
{
    return {.name = stringForKey(record, "station_name"),
            .transportType =
                stringForKey(record, "station_type") == u"train" ? RZTransportType::Train : RZTransportType::Metro,
            .entrances = {{doubleForKey(record, "latitude"), doubleForKey(record, "longitude")}}};
}

} // namespace

RZTravelGuidesPublicTransportService &RZTravelGuidesPublicTransportService::sharedService()
{
    return singleton<RZTravelGuidesPublicTransportService>();
}

void RZTravelGuidesPublicTransportService::fetchTransportForUFI(qint64 ufi)
{
    const RZKGetPublicTransportStationsRequestConfig request({ufi});
    cityRequests_[ufi] = backend().send(request, [this, ufi](const QVariant &response, const Error &error) {
        const auto map = error ? std::nullopt : RZCityTransportMap::fromResponse(response, ufi);
        if (!map)
            return;
        // A new object replaces the old one, so a caller that still holds the previous map can go
        // on reading it unchanged.
        maps_[ufi] = std::make_shared<RZCityTransportMap>(*map);
        // The file gets the whole response and not just the city's part, because fromResponse
        // looks for the same nesting when it reads the file. Property lists can't hold nulls.
        writeInGuideFolder(ufi, transportFile(ufi), withoutNulls(response.toMap()));
    });
}

std::shared_ptr<const RZCityTransportMap> RZTravelGuidesPublicTransportService::cityTransportMapForUFI(qint64 ufi)
{
    // The reference points into maps_, so assigning to it also fills the memory cache. If there is
    // no usable file the entry stays null, and the next call tries the file again.
    std::shared_ptr<const RZCityTransportMap> &map = maps_[ufi];
    if (!map) {
        if (const auto stored = RZCityTransportMap::fromResponse(PropertyList::readFile(transportFile(ufi)), ufi))
            map = std::make_shared<RZCityTransportMap>(*stored);
    }
    return map;
}

void RZTravelGuidesPublicTransportService::updateStationNearHotel(
    qint64 hotelID, std::function<void(const RZTransportStation &)> completion)
{
    const QString key = QString::number(hotelID);
    const RZKPublicTransportNearHotelRequestConfig request({key});
    hotelRequests_[hotelID] = backend().send(request, [=](const QVariant &response, const Error &error) {
        const QVariantMap stations = response.toMap()["result"].toMap();
        if (error || !stations.contains(key))
            return EventLog::skrell("guide_public_transport_load_failure", error ? error : badResponseError());
        // An empty list gives an empty record here. That means no station is near, which isn't
        // logged as a failure and leaves an earlier record in place.
        const QVariantMap nearest = withoutNulls(stations[key].toList().value(0).toMap());
        if (nearest.isEmpty())
            return;
        // The dictionary is read only now, after the response has come, so that stations stored
        // for other properties in the meantime aren't overwritten.
        QVariantMap stored = storedHotelStations();
        stored.insert(key, nearest);
        KeyValueStorage::defaultStorage().storeObject(stored, hotelStationsKey, KeyValueStorageUserDomain);
        if (completion)
            completion(hotelStation(nearest));
    });
}

std::optional<RZTransportStation> RZTravelGuidesPublicTransportService::storedStationNearHotel(qint64 hotelID) const
{
    const QVariantMap record = storedHotelStations().value(QString::number(hotelID)).toMap();
    return record.isEmpty() ? std::nullopt : std::optional(hotelStation(record));
}
