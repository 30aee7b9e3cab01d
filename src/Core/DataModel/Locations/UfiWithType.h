#pragma once

#include <QHash>

// With the numbers that saved records and the server's tables know them by.
enum class LocationType {
    City, District, Region, Country, Hotel, Airport, Landmark, ReverseGeocoded, CitiesInLocation, None
};

// As the server names them: "city", "reverse_geocoded". What is no such name is None.
LocationType locationTypeFromString(const QString &name);
QString locationTypeToString(LocationType type);

// The server's identifier of a place. It says which one only together with the kind of place.
struct UfiWithType
{
    qint64 ufi = 0;
    LocationType type = LocationType::None;

    QString typeString() const { return locationTypeToString(type); }

    friend bool operator==(const UfiWithType &, const UfiWithType &) = default;
    friend size_t qHash(const UfiWithType &place, size_t seed = 0)
    {
        return qHashMulti(seed, place.ufi, int(place.type));
    }
};

// The others stand for where the user is, an area on the map or an address.
constexpr bool namesServerPlace(qint64 ufi)
{
    return ufi < -4 || ufi > 0;
}
