#pragma once

#include <QString>

// Destination types. The values are persisted.
enum class LocationType {
    City,
    District,
    Region,
    Country,
    Hotel,
    Airport,
    Landmark,
    ReverseGeocoded,
    CitiesInLocation,
    None,
};

// Server names. None maps to "unsupported", and unknown names map to None.
QString locationTypeToString(LocationType type);
LocationType locationTypeFromString(const QString &name);
