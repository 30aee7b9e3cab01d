/*
 * Picks stays from the stored reservations, and the city name and photos to show with them. The
 * lists are copies, so sorting or filtering them leaves the store's own list alone. The name and
 * the photos come from a preferred source, with another one to fall back on when that is empty.
 */
#include "Core/Trips/Trips.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Stores/Reservations/ResvanaCloudQueryingHelper.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/ApplicationNotifications.h"

CompletedResvanas activeTrips()
{
    CompletedResvanas trips = ResvanaCloudQueryingHelper::sharedHelper()->currentAndUpcomingResvanas();
    // Stable, so stays with the same check-in keep the order in which the helper returned them.
    std::ranges::stable_sort(trips, {}, &RZCompletedResvana::checkin);
    return trips;
}

Subscriptions observeActiveTrips(const std::function<void()> &changed)
{
    Subscriptions observers;
    observers.on({ResvanaCloudResvanasUpdatedNotification, UserProfileChangedNotification,
                  UIApplicationWillEnterForegroundNotification},
                 changed);
    return observers;
}

CompletedResvanas previousTrips()
{
    CompletedResvanas trips = AggregateResvanaCloud::instance()->resvanas();
    std::erase_if(trips, [](const auto &trip) { return trip->isCurrent() || trip->isUpcoming(); });
    return trips;
}

std::shared_ptr<RZCompletedResvana> lastConfirmedResvana()
{
    const CompletedResvanas resvanas = AggregateResvanaCloud::instance()->resvanas();
    // Among equal confirmation dates the first one wins. Without reservations the result is end(),
    // which mustn't be dereferenced.
    const auto last = std::ranges::max_element(resvanas, {}, &RZCompletedResvana::confirmation_date);
    return last == resvanas.end() ? nullptr : *last;
}

QString cityNameOfStay(const RZCompletedResvana &resvana)
{
    const QString &name = orEmpty(resvana.hotel).localizedCityName();
    return name.isEmpty() ? resvana.hotelCity : name;
}

QUrl propertyPhotoOfStay(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    // trackVariant() stands first so that it runs for every stay; behind isHomeRental() it would
    // be skipped for the others.
    const bool prefersEntrance = trackVariant("show_exterior_photo_ios") != 0 && resvana.isHomeRental();
    const QUrl entrance = prefersEntrance ? entrancePicture500URL(hotel).URL : QUrl();
    return entrance.isEmpty() ? mainPicture500URL(hotel).URL : entrance;
}

QUrl destinationPhotoOfStay(const RZCompletedResvana &resvana)
{
    const QUrl &city = resvana.hotelCityImageURL;
    return city.isEmpty() ? mainPicture500URL(orEmpty(resvana.hotel)).URL : city;
}
