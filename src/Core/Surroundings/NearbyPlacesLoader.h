#pragma once

#include "Core/Surroundings/RZHotelTransportPoint.h"

class Hotel;

// Finds the station nearest to a property and the walking time to it, and stores both in its transportPointNearest.
// Failures are only logged. Main thread only.
class NearbyPlacesLoader
{
public:
    // The callback runs when the station is found, and again when its walking time is known.
    explicit NearbyPlacesLoader(std::function<void()> didChange) : didChange_(std::move(didChange)) {}

    // Call it whenever a page gets a property. Requests only what is missing, and only once for each Hotel object.
    void fetchNearestLandmarks(const std::shared_ptr<Hotel> &hotel);

private:
    RequestHandle requestPlacesOfInterest();
    RequestHandle requestLandmarks();
    void processNearestTransportPoints(const QList<QVariantMap> &records);
    void requestWalkingTime();
    void setNearest(RZHotelTransportPoint point);

    const std::function<void()> didChange_;
    std::shared_ptr<Hotel> hotel_;
    RequestHandle placesRequest_, directionsRequest_;
};
