/*
 * Makes up a list of viewed hotels from the account's token alone and stores nothing. The token's
 * checksum seeds the random choice, so the same token leads to the same draws, and a call without
 * a token gets an empty list.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

#include "Platform/Foundation/Calendar.h"

// Every account has the same few viewed properties, one day apart.
static QVariant getSeenHotels(const ServerCall &call, World &world)
{
    constexpr int count = 8;
    constexpr int day = 24 * 60 * 60;
    QVariantList seen;
    const QString account = call.text("auth_token");
    if (account.isEmpty())
        return seen;
    WorldRandom rng(qChecksum(account.toUtf8()));
    const std::span<const AtlasPlace> cities = world.atlas().cities();
    // Whole days since the epoch, so the time is midnight in UTC: 100000 seconds become 86400.
    const qint64 today = Calendar::now().toSecsSinceEpoch() / day * day;
    for (int i = 0; i < count; ++i) {
        // The draw is from the first 50 cities, so the atlas must have at least that many.
        const WorldCity &city = world.city(cities[size_t(rng.below(50))]);
        seen += QVariantMap{{"hotel_id", rng.of(city.byPopularity())->id}, {"epoch", today - i * day}};
    }
    return seen;
}
SERVER_METHOD("mobile.getSeenHotels", getSeenHotels);
