/*
 * Reads the coordinate from the shared property at each call, so it follows later changes to that
 * object.
 */
#pragma once

#include "Core/DataModel/Hotel/Hotel.h"
#include "Platform/MapView/MKAnnotation.h"

// Marks a property's location, without a title.
class RZBasicHotelAnnotation : public MKAnnotation
{
public:
    // The property must not be null, because coordinate() dereferences it.
    explicit RZBasicHotelAnnotation(std::shared_ptr<const Hotel> hotel) : hotel_(std::move(hotel)) {}

    const std::shared_ptr<const Hotel> &hotel() const { return hotel_; }
    CLLocationCoordinate2D coordinate() const override { return hotel_->location; }

private:
    const std::shared_ptr<const Hotel> hotel_;
};
