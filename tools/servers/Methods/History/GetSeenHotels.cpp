#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldDice.h"

#include "Platform/Foundation/Calendar.h"

// An account has always seen the same few properties, each a day before the other.
static QVariant getSeenHotels(const ServerCall &call, World &world)
{
    constexpr int count = 8;
    constexpr int day = 24 * 60 * 60;
    QVariantList seen;
    const QString account = call.text("auth_token");
    if (account.isEmpty())
        return seen;
    WorldDice dice(qChecksum(account.toUtf8()));
    const std::span<const AtlasPlace> cities = world.atlas().cities();
    const qint64 today = Calendar::now().toSecsSinceEpoch() / day * day;
    for (int i = 0; i < count; ++i) {
        const WorldCity &city = world.city(cities[size_t(dice.below(50))]);
        seen += QVariantMap{{"hotel_id", dice.of(city.byPopularity())->id}, {"epoch", today - i * day}};
    }
    return seen;
}
SERVER_METHOD("mobile.getSeenHotels", getSeenHotels);
