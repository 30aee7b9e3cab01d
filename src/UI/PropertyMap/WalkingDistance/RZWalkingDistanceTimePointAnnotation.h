/*
 * Ties one walking time to a property and works out where its label belongs each time the map
 * asks. The view reads the colour and the title from the same time point, so label and circle
 * match.
 */
#pragma once

#include "UI/Maps/Annotations/RZBasicHotelAnnotation.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceTimePoint.h"

// The label on the southern edge of a walking-distance circle.
class RZWalkingDistanceTimePointAnnotation : public RZBasicHotelAnnotation
{
public:
    RZWalkingDistanceTimePointAnnotation(std::shared_ptr<const Hotel> hotel, RZWalkingDistanceTimePoint timePoint)
        : RZBasicHotelAnnotation(std::move(hotel)), timePoint_(std::move(timePoint))
    {
    }

    const RZWalkingDistanceTimePoint &timePoint() const { return timePoint_; }
    QString title() const override { return timePoint_.title; }
    CLLocationCoordinate2D coordinate() const override
    {
        const auto [center, span] =
            MKCoordinateRegionMakeWithDistance(hotel()->location, timePoint_.distance(), timePoint_.distance());
        // The region is only one radius high, not a diameter, so its whole span leads from the
        // centre to the edge. For 291 m the label lies 291 m to the south.
        return {center.latitude - span.latitudeDelta, center.longitude};
    }

private:
    const RZWalkingDistanceTimePoint timePoint_;
};
