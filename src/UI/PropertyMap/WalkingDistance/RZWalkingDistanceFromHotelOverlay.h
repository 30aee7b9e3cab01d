/*
 * Joins a property's location with a list of walking times, each of which gives the radius of one
 * circle. The renderer takes the circles from here in order, and the map takes the rectangle
 * around all of them.
 */
#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/Maps/MKOverlay.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceTimePoint.h"

// Concentric circles around a property, one for each walking time.
class RZWalkingDistanceFromHotelOverlay : public MKOverlay
{
public:
    RZWalkingDistanceFromHotelOverlay(std::shared_ptr<const Hotel> hotel,
                                      std::vector<RZWalkingDistanceTimePoint> timePoints);

    // The smallest circle first.
    const std::vector<RZWalkingDistanceTimePoint> &timePoints() const { return timePoints_; }
    MKMapRect boundingMapRectForTimePoint(const RZWalkingDistanceTimePoint &point) const;

    // The property is read without a check, so it must not be null.
    CLLocationCoordinate2D coordinate() const override { return hotel_->location; }
    MKMapRect boundingMapRect() const override;

private:
    const std::shared_ptr<const Hotel> hotel_;
    // Not const, because the constructor sorts it in place.
    std::vector<RZWalkingDistanceTimePoint> timePoints_;
};
