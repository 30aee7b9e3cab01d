/*
 * Maps types to names by array position. An unknown name is found at the end, index 9, which is
 * the value of None.
 */
#include "Core/DataModel/Locations/UfiWithType.h"

static constexpr std::array typeNames{"city", "district", "region", "country", "hotel", "airport", "landmark",
                                      "reverse_geocoded", "cities_in_location"};

LocationType locationTypeFromString(const QString &name)
{
    return LocationType(std::ranges::find(typeNames, name) - typeNames.begin());
}

QString locationTypeToString(LocationType type)
{
    return type < LocationType::None ? typeNames[size_t(type)] : "unsupported";
}
