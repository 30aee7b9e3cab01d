#pragma once

#include "Core/DataModel/Transport/RZHotelTransportRoute.h"
#include "Platform/Maps/MapGeometry.h"

// A departure point, such as an airport, with the ways from there to a property.
struct RZHotelTransportOption
{
    QString nameOfDeparturePoint, localizedNameOfDeparturePoint;
    QString text;
    std::optional<CLLocationCoordinate2D> locationOfDeparturePoint;
    std::vector<RZHotelTransportRoute> transportRoutes;

    // Parses a server record; nullopt if it is empty.
    static std::optional<RZHotelTransportOption> fromDictionary(const QVariantMap &record);
    QVariantMap encodeToDictionary() const;
    static RZHotelTransportOption decodeFromDictionary(const QVariantMap &saved);

    friend bool operator==(const RZHotelTransportOption &, const RZHotelTransportOption &) = default;
};
