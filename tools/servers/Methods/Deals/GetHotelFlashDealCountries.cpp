/*
 * Lists the countries with more than 2000 properties, exactly 2000 not being enough, each as its
 * code and its name in the caller's language.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getHotelFlashDealCountries(const ServerCall &call, World &world)
{
    constexpr int worthADeal = 2000;
    QVariantList countries;
    for (const AtlasPlace &country : world.atlas().countries()) {
        if (country.properties > worthADeal)
            countries += QVariantMap{{"countrycode", country.countryCode},
                                     {"name", world.atlas().name(country, call.language())}};
    }
    return countries;
}
SERVER_METHOD("resvanas.getHotelFlashDealCountries", getHotelFlashDealCountries);
