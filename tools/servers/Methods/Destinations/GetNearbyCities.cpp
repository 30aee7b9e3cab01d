/*
 * Lists cities around a point, leaving out those that the caller excludes and those with too few
 * properties, until the asked count is reached.
 */
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getNearbyCities(const ServerCall &call, World &world)
{
    const qint64 count = call.integer("count", 10);
    const QList<qint64> excluded = call.integers("exclude");
    const double distance = call.number("max_distance", 100);
    QVariantList cities;
    for (const AtlasPlace *city :
         world.atlas().citiesWithin(call.number("latitude"), call.number("longitude"), distance)) {
        if (cities.size() == count)
            break;
        // Cities that fail this test don't count towards the limit, so others take their place.
        if (!excluded.contains(city->id) && city->properties >= call.integer("min_hotels", 5))
            cities += placeResponse(*city, call, world.atlas());
    }
    return cities;
}
SERVER_METHOD("mobile.getNearbyCities", getNearbyCities);
