#pragma once

#include <QString>

// The kinds of destinations, with the numbers that saved records know them by.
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

// As the server names them. None has no name ("unsupported"), and whatever has another name is none.
QString locationTypeToString(LocationType type);
LocationType locationTypeFromString(const QString &name);
