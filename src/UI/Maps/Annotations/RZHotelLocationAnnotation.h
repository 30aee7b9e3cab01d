/*
 * Adds a kind to a point annotation, so that map code can tell, say, an airport from a station.
 */
#pragma once

#include "Platform/MapView/MKPointAnnotation.h"

// A named place on the map of a property.
class RZHotelLocationAnnotation : public MKPointAnnotation
{
public:
    enum class Type { Plain, Hotel, SearchedLocation, TrainStation, Airport };

    RZHotelLocationAnnotation(const CLLocationCoordinate2D &coordinate, const QString &title, const QString &subtitle,
                              Type type = Type::Plain)
        : MKPointAnnotation(coordinate, title, subtitle), type_(type)
    {
    }

    Type type() const { return type_; }

private:
    // Fixed for life: a different kind needs a new annotation.
    const Type type_;
};
