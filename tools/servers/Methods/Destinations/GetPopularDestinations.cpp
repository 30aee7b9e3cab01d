/*
 * Walks the atlas's cities in order and keeps up to twenty, at most two from a country, so that
 * one country can't fill the list.
 */
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// The largest cities of the world, few of any one country.
static QVariant getPopularDestinations(const ServerCall &call, World &world)
{
    constexpr qsizetype most = 20;
    constexpr int mostOfACountry = 2;
    QHash<QString, int> ofCountry;
    QVariantList destinations;
    for (const AtlasPlace &city : world.atlas().cities()) {
        if (destinations.size() == most)
            break;
        // Skipped cities are counted too, which does no harm: from the third on, a country stays
        // above the limit.
        if (++ofCountry[city.countryCode] > mostOfACountry)
            continue;
        QVariantMap response = placeResponse(city, call, world.atlas());
        response.insert({{"ufi", city.id}, {"number_hotels", city.properties}});
        destinations += response;
    }
    return destinations;
}
SERVER_METHOD("mobile.getPopularDestinations", getPopularDestinations);
