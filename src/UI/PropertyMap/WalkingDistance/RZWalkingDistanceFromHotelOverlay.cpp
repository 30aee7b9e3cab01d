/*
 * Orders the circles by radius once, on construction. The bounding rectangle and the renderer's
 * rings both depend on that order.
 */
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceFromHotelOverlay.h"

#include "Platform/Maps/MKCircle.h"

RZWalkingDistanceFromHotelOverlay::RZWalkingDistanceFromHotelOverlay(std::shared_ptr<const Hotel> hotel,
                                                                     std::vector<RZWalkingDistanceTimePoint> timePoints)
    : hotel_(std::move(hotel)), timePoints_(std::move(timePoints))
{
    // The key is time multiplied by speed, so 300 s at 0.97 m/s (291 m) comes before 900 s at 0.83
    // m/s (747 m).
    std::ranges::sort(timePoints_, {}, &RZWalkingDistanceTimePoint::distance);
}

MKMapRect RZWalkingDistanceFromHotelOverlay::boundingMapRectForTimePoint(const RZWalkingDistanceTimePoint &point) const
{
    return MKCircle(coordinate(), point.distance()).boundingMapRect();
}

MKMapRect RZWalkingDistanceFromHotelOverlay::boundingMapRect() const
{
    // The circles share a centre, so the last and largest encloses the others.
    return timePoints_.empty() ? MKMapRectNull : boundingMapRectForTimePoint(timePoints_.back());
}
