#pragma once

#include "Core/DataModel/Locations/LocationType.h"

#include <QHashFunctions>

// What identifies a destination: its number, which is unique among those of its kind.
struct UfiWithType
{
    qint64 ufi = 0;
    LocationType type = LocationType::City;

    QString typeString() const { return locationTypeToString(type); }

    friend bool operator==(const UfiWithType &, const UfiWithType &) = default;
    friend size_t qHash(const UfiWithType &destination, size_t seed = 0)
    {
        return qHashMulti(seed, destination.ufi, int(destination.type));
    }
};

// The others stand for where the user is, an area on the map or an address.
constexpr bool namesServerPlace(qint64 ufi)
{
    return ufi < -4 || ufi > 0;
}
