#pragma once

#include "Core/DataModel/Locations/LocationType.h"

#include <QHashFunctions>

// Identifies a destination: an ID that is unique within its type.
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

// Other IDs mean the current location, a map area or an address.
constexpr bool namesServerPlace(qint64 ufi)
{
    return ufi < -4 || ufi > 0;
}
