/*
 * Turns moments of wayfinding, such as a finished download or a request for a route, into
 * analytics events. The two events that involve a position build their data in the same steps:
 * distanceData() starts the map, the caller adds its own values, and withConnection() completes it
 * just before sending. Failed downloads and unreadable routing files are also counted in Google
 * Analytics, under one shared category.
 */
#include "Core/Wayfinding/Tracking/WayfinderTracking.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/GeographicHelpers.h"
#include "Core/Support/ResvanaEvents.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/Attribution/ReservationEvents.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Platform/Foundation/Calendar.h"

static const QString errorCategory = QStringLiteral("Post Resvana Error");

static QVariantMap distanceData(const std::optional<CLLocationCoordinate2D> &from, const Hotel *hotel)
{
    // Without a starting point the hotel's coordinates are left out altogether, even if they are
    // known.
    if (!from)
        return {{"distanceToHotel", "unknown"}};
    // Also has to catch a null hotel, because the lines below dereference the pointer. This relies
    // on the empty hotel having no location.
    if (!hasLocation(orEmpty(hotel)))
        return {{"distanceToHotel", "unknown"}, {"hotelLatitude", "unknown"}, {"hotelLongitude", "unknown"}};
    // The format 'f' keeps six decimals: 52.370216 stays as it is, while the default format would
    // shorten it to 52.3702.
    return {{"distanceToHotel", QString::number(haversineDistanceKm(*from, hotel->location), 'f')},
            {"hotelLatitude", QString::number(hotel->location.latitude, 'f')},
            {"hotelLongitude", QString::number(hotel->location.longitude, 'f')}};
}

static QVariantMap withConnection(QVariantMap data)
{
    // The map is a copy, so the caller's data stays unchanged. Existing values under these two
    // keys are replaced.
    data["network"] = ApplicationServices::shared().online() ? "online" : "offline";
    data["network_type"] = connectionTypeName();
    return DeepLinkingAnalytic::dictionaryByAppendingParameters(data);
}

void logWayfinderEvent(const QString &event, const RZCompletedResvana &resvana)
{
    // A reservation without a hotel is still logged, with the ids of an empty one.
    const Hotel &hotel = orEmpty(resvana.hotel);
    skrellForReservation(event, resvana.resvana_id, hotel.city_id, {{"hotelID", hotel.hotel_id}});
}

void trackEndOfMapDownload(bool isStored, const RZCompletedResvana &resvana)
{
    logWayfinderEvent(isStored ? "pb_wayfinder_map_downloaded" : "pb_wayfinder_map_download_failed", resvana);
    if (!isStored)
        GoogleAnalyticsHelper::trackEvent("PB - Wayfinder map download failed", errorCategory);
}

void trackFailedMapFile(const QUrl &address, const Error &error)
{
    EventLog::skrell("pb_wayfinder_map_downloading_failed", error, {{"URL", address.toString()}});
    // Other errors, such as a failed transfer, reach only the event log above.
    if (error.is(OfflineMapStore::errorDomain, OfflineMapStore::NoRoutingGraph))
        GoogleAnalyticsHelper::trackEvent("PB - Wayfinder routing file not readable", errorCategory);
}

void trackResvanaConfirmationWithResvana(const RZCompletedResvana &resvana)
{
    const auto &location = ResvanaLocationManager::sharedLocationManager()->currentLocation();
    // Before the first position is known there is no location, and the distance is sent as
    // "unknown".
    QVariantMap data = distanceData(location ? std::optional(location->coordinate) : std::nullopt, resvana.hotel.get());
    data["bookWindow"] = resvana.checkin.daysTo(Calendar::today());
    data["within_book_process"] = 0;
    skrellForReservation("wayfinder_view_confirmation", resvana.resvana_id, orEmpty(resvana.hotel).city_id,
                         withConnection(data));
}

void trackRoutePlanning(const std::optional<CLLocationCoordinate2D> &start, const Hotel &hotel)
{
    QVariantMap data = distanceData(start, &hotel);
    // Without a start these two keys are absent, not "unknown" like the distance.
    if (start) {
        data["locationLatitude"] = QString::number(start->latitude, 'f');
        data["locationLongitude"] = QString::number(start->longitude, 'f');
    }
    EventLog::skrell("wayfinder_plan_route_from_location", withConnection(data));
}
