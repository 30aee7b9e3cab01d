#pragma once

#include "Core/Surroundings/PlaceOfInterest.h"
#include "Platform/Foundation/RequestHandle.h"

#include <functional>

// A public transport station, as seen from a property.
class RZHotelTransportPoint : public PlaceOfInterest
{
public:
    RZHotelTransportPoint(PlaceOfInterest place, const CLLocationCoordinate2D &hotelLocation);

    CLLocationCoordinate2D hotelLocation;
    std::optional<int> distanceInMinutes; // on foot

    // In a straight line, in metres.
    double distance() const { return metersBetween(hotelLocation, location); }
    // Completes on the main queue; with nullopt if there is no route.
    RequestHandle calculateWalkingDistanceInMinutes(std::function<void(std::optional<int> minutes)> completion) const;

    // The name of a glyph in the icon font.
    QString iconString() const;
    QString pointTypeString() const;
    QString placeNameAndTypeString() const;
    // The walking time for a short walk, else the distance. Empty until the walking time is known.
    QString descriptionAndDistanceString() const;

private:
    QString descriptionAndTemporalDistanceString() const;
    QString descriptionAndSpatialDistanceString() const;
};

// The nearest metro station and the nearest railway station among the server's records, the nearer one first.
std::vector<RZHotelTransportPoint> nearestTransportPoints(const QList<QVariantMap> &records,
                                                          const CLLocationCoordinate2D &hotelLocation);
