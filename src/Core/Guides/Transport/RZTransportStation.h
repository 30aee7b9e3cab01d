#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QStringList>
#include <QVariantMap>

#include <optional>
#include <vector>

enum class RZTransportType { Metro, Train };

struct RZTransportStation
{
    CLLocationCoordinate2D position() const; // in the middle of the entrances

    qint64 ID = 0;
    QString name;
    RZTransportType transportType = RZTransportType::Metro;
    QStringList lines;
    std::vector<CLLocationCoordinate2D> entrances;
};

// The stations of a city.
struct RZCityTransportMap
{
    // From the response of the server, which has the cities by ID. Nullopt if the city is missing.
    static std::optional<RZCityTransportMap> fromResponse(const QVariant &response, qint64 ufi);

    // Nullopt if none is within a kilometre.
    std::optional<RZTransportStation> nearestStation(const CLLocationCoordinate2D &place) const;

    qint64 UFI = 0;
    std::vector<RZTransportStation> allStations;
};
