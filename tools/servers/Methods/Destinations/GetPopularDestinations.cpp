#include "servers/Methods/PlaceAnswers.h"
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
        if (++ofCountry[city.countryCode] > mostOfACountry)
            continue;
        QVariantMap answer = placeAnswer(city, call, world.atlas());
        answer.insert({{"ufi", city.id}, {"number_hotels", city.properties}});
        destinations += answer;
    }
    return destinations;
}
SERVER_METHOD("mobile.getPopularDestinations", getPopularDestinations);
