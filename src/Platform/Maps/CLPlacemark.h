#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QStringList>

#include <optional>

struct CLCircularRegion
{
    CLLocationCoordinate2D center;
    double radius = 0; // in metres
    QString identifier;
    friend bool operator==(const CLCircularRegion &, const CLCircularRegion &) = default;
};

// What a geocoder knows of a point. Each part may be missing.
struct CLPlacemark
{
    QString name;
    QString thoroughfare;    // street
    QString subThoroughfare; // house number
    QString locality;        // town
    QString subLocality;     // neighbourhood
    QString postalCode;
    QString country;
    QString ISOcountryCode;
    QString inlandWater;
    QString ocean;
    QStringList areasOfInterest;
    std::optional<CLLocationCoordinate2D> location;
    std::optional<CLCircularRegion> region;
};
