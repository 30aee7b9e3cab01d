/*
 * Finds the public transport stop nearest to a hotel and the walking time to it, and stores both
 * on the hotel. fetchNearestLandmarks() picks one of two searches, whose answers meet in
 * processNearestTransportPoints(); that stores the first point and then asks for the walking time.
 * Each change goes through setNearest(), which calls didChange_, so it can be called first for the
 * point and again for its minutes.
 */
#include "Core/Surroundings/NearbyPlacesLoader.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/RPCFaults.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Property/RZKGetNearbyLandmarksRequestConfig.h"
#include "Core/Networking/Requests/RZKXYLandmarksRequestConfig2.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static constexpr double searchRadiusKm = 2;

void NearbyPlacesLoader::fetchNearestLandmarks(const std::shared_ptr<Hotel> &hotel)
{
    // Compares pointers, so asking again for the same object sends nothing, even after a failed
    // request.
    if (!hotel || hotel == hotel_)
        return;
    hotel_ = hotel;
    // The callbacks work on hotel_, so an answer for the previous hotel would otherwise be stored
    // on the new one.
    placesRequest_.cancel();
    directionsRequest_.cancel();
    if (!hotel->transportPointNearest)
        placesRequest_ =
            trackVariant("xml_nearby_places_of_interest") < 1 ? requestPlacesOfInterest() : requestLandmarks();
    else if (!hotel->transportPointNearest->distanceInMinutes)
        requestWalkingTime();
}

RequestHandle NearbyPlacesLoader::requestPlacesOfInterest()
{
    RZKXYLandmarksRequestConfig2 request;
    request.latitude = hotel_->location.latitude;
    request.longitude = hotel_->location.longitude;
    request.radiusKm = searchRadiusKm;
    request.queryLanguageCode = ResvanaI18N::currentLanguageCode().code();
    return backend().send(request, [this](const QVariant &response, const Error &error) {
        // A request can succeed while its response lists errors; only the first of these is
        // logged.
        if (error)
            EventLog::skrell("nearest_subway_fetch_problem", error);
        else if (const std::vector<Error> errors = errorsFromXYResponse(response); !errors.empty())
            EventLog::skrell("nearest_subway_query_problem", errors.front());
        else
            processNearestTransportPoints(arrayOfDictsForKey(response.toMap(), "nearby_places_of_interest"));
    });
}

RequestHandle NearbyPlacesLoader::requestLandmarks()
{
    // Rounding to float shifts a coordinate by less than 0.00001 degrees, about a metre, which
    // hardly matters within 2 km.
    RZKGetNearbyLandmarksRequestConfig request(float(hotel_->location.latitude), float(hotel_->location.longitude),
                                               searchRadiusKm);
    request.groupIDs = {PlaceOfInterest::RailwayStation, PlaceOfInterest::MetroStation};
    return backend().send(request, [this](const QVariant &response, const Error &error) {
        if (error)
            EventLog::skrell("nearby_landmarks_fetch_problem", error);
        else
            processNearestTransportPoints(arrayOfDictsForKey(response.toMap(), "landmarks"));
    });
}

void NearbyPlacesLoader::processNearestTransportPoints(const QList<QVariantMap> &records)
{
    const std::vector<RZHotelTransportPoint> points = nearestTransportPoints(records, hotel_->location);
    if (points.empty())
        return;
    setNearest(points.front());
    requestWalkingTime();
}

void NearbyPlacesLoader::requestWalkingTime()
{
    const auto point = hotel_->transportPointNearest;
    directionsRequest_ = point->calculateWalkingDistanceInMinutes([this, point](std::optional<int> minutes) {
        if (!minutes)
            return;
        // The stored point is const and may be shared, so the minutes go into a copy that replaces
        // it.
        RZHotelTransportPoint timed = *point;
        timed.distanceInMinutes = minutes;
        setNearest(std::move(timed));
    });
}

void NearbyPlacesLoader::setNearest(RZHotelTransportPoint point)
{
    hotel_->transportPointNearest = std::make_shared<const RZHotelTransportPoint>(std::move(point));
    didChange_();
}
