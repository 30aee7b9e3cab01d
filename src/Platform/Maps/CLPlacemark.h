/*
 * Describes geocoding results as plain values, and pairs text members with keys so that code can
 * loop over them. The table leaves out ISOcountryCode, the areas of interest, the location and the
 * region, so such a loop doesn't reach them.
 */
#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QStringList>

#include <optional>
#include <utility>

struct CLCircularRegion
{
    CLLocationCoordinate2D center;
    double radius = 0; // in metres
    QString identifier;
    // Compares the doubles exactly, without tolerance for rounding.
    friend bool operator==(const CLCircularRegion &, const CLCircularRegion &) = default;
};

// A geocoding result. Any field may be missing.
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
    // Missing texts are equal whether they are null or empty strings, but a missing location
    // differs from one at 0, 0.
    friend bool operator==(const CLPlacemark &, const CLPlacemark &) = default;
};

// The text fields, with the keys used to serialise them.
inline constexpr std::pair<const char *, QString CLPlacemark::*> placemarkTexts[]{
    {"name", &CLPlacemark::name},
    {"thoroughfare", &CLPlacemark::thoroughfare},
    {"subThoroughfare", &CLPlacemark::subThoroughfare},
    {"locality", &CLPlacemark::locality},
    {"subLocality", &CLPlacemark::subLocality},
    {"postalCode", &CLPlacemark::postalCode},
    {"country", &CLPlacemark::country},
    {"inlandWater", &CLPlacemark::inlandWater},
    {"ocean", &CLPlacemark::ocean},
};
