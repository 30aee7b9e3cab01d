/*
 * Answers requests for ride estimates and for a sign-up page, chosen by the path, once the client
 * has identified itself with a client_id. An estimate depends on the length of the ride and on the
 * town with the most properties around its end, whose country sets the currency and the price
 * level. Refusals are JSON too, with a code that tells the reasons apart.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Streets/StreetRoutes.h"
#include "servers/World/World.h"

namespace {

struct RideProduct
{
    const char *identifier;
    double baseEuros, eurosAKilometre; // 0 for a metered ride, which has no estimate
};

constexpr RideProduct rideProducts[]{{"standard", 3, 1.1}, {"large", 5, 1.7}, {"metered", 0, 0}};

// The code goes into the body because one HTTP status can have several reasons: 422 comes with 523
// or 524.
ServerReply rideRefusal(int status, int code)
{
    return jsonReply(QVariantMap{{"code", code}}, status);
}

// Refuses with the code 523 over more than 100 km, and with 524 away from towns of some size.
ServerReply estimatePrices(const ServerCall &call, const WorldAtlas &atlas)
{
    constexpr double longestRide = 100, serviceRadius = 25;
    constexpr int propertiesOfSmallestTown = 30;

    const double latitude = call.number("end_latitude"), longitude = call.number("end_longitude");
    const double distance =
        kilometresBetween(call.number("start_latitude"), call.number("start_longitude"), latitude, longitude);
    // The limit applies to the distance before the detour is added, whereas prices and durations
    // use the longer one.
    if (distance > longestRide)
        return rideRefusal(422, 523);
    const auto towns = atlas.citiesWithin(latitude, longitude, serviceRadius);
    const auto town = std::ranges::max_element(towns, {}, &AtlasPlace::properties);
    // The comparison with end() must come first, because without any town in the radius there is
    // nothing to dereference.
    if (town == towns.end() || (*town)->properties < propertiesOfSmallestTown)
        return rideRefusal(422, 524);

    const AtlasMarket market = atlas.marketOf((*town)->countryCode);
    const double kilometres = distance * drivingDetour;
    QVariantList prices;
    for (const RideProduct &product : rideProducts) {
        // For 10 km including the detour, and a perEuro of 1, "standard" costs 3 + 11 = 14 and
        // "large" 5 + 17 = 22. "metered" comes to 0, which is sent below as an empty value so that
        // it doesn't look like a free ride.
        const double price = std::round((product.baseEuros + product.eurosAKilometre * kilometres) * market.perEuro);
        prices += QVariantMap{
            {"product_id", product.identifier},
            {"localized_display_name", phrase(QStringLiteral("ride_") + product.identifier, call.language())},
            {"currency_code", market.currency},
            {"low_estimate", price > 0 ? QVariant(price) : QVariant()},
            {"duration", qRound(120 + 1000 * kilometres / drivingSpeed)}};
    }
    return jsonReply(QVariantMap{{"prices", prices}});
}

} // namespace

// Simulates the ride-hailing service: /rides/estimates/price and /rides/sign-up.
static ServerReply serveRides(const ServerRequest &request, const ServerCall &call, World &world)
{
    if (!call.has("client_id"))
        return rideRefusal(401, 401);
    if (request.path == u"/rides/estimates/price")
        return estimatePrices(call, world.atlas());
    if (request.path == u"/rides/sign-up")
        return webPage(phrase("rides_title", call.language()), phrase("rides_text", call.language()));
    return rideRefusal(404, 404);
}
SERVER_PATH("rides", serveRides);
