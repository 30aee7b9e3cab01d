/*
 * Lists the cities of one country in the atlas's order, optionally only those inside a box of
 * coordinates, until the asked count is reached.
 */
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getBiggestCities(const ServerCall &call, World &world)
{
    const qint64 count = call.integer("count", 10);
    const auto isInside = [&](const AtlasPlace &city) {
        // The presence of min_lat alone decides whether the box applies; then all four bounds are
        // read, and a city on an edge is inside.
        return !call.has("min_lat")
            || (city.latitude >= call.number("min_lat") && city.latitude <= call.number("max_lat")
                && city.longitude >= call.number("min_lon") && city.longitude <= call.number("max_lon"));
    };
    QVariantList cities;
    for (const AtlasPlace *city : world.atlas().citiesOf(call.text("country").toLower())) {
        if (cities.size() == count)
            break;
        if (isInside(*city))
            cities += placeResponse(*city, call, world.atlas());
    }
    return cities;
}
SERVER_METHOD("mobile.getBiggestCities", getBiggestCities);
