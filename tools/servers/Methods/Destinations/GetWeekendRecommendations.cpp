/*
 * Lists cities within a fixed distance of the user, in the order in which the atlas returns them.
 */
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// Cities near enough for two nights.
static QVariant getWeekendRecommendations(const ServerCall &call, World &world)
{
    constexpr double weekendTrip = 400;
    QVariantList cities;
    for (const AtlasPlace *city :
         world.atlas().citiesWithin(call.number("user_latitude"), call.number("user_longitude"), weekendTrip)) {
        // Tested before adding, so a limit of 0 gives an empty list; without the argument it is
        // 10.
        if (cities.size() == call.integer("limit", 10))
            break;
        cities += placeResponse(*city, call, world.atlas());
    }
    return cities;
}
SERVER_METHOD("mobile.getWeekendRecommendations", getWeekendRecommendations);
