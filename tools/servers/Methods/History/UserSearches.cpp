#include "servers/Methods/History/UserSearches.h"

#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

#include "Platform/Foundation/Calendar.h"

namespace {

// An account starts with a few recent searches from another device.
QVariantList &searchesOf(const ServerCall &call, World &world)
{
    constexpr int count = 4, largestCities = 50;
    const QString account = call.text("auth_token");
    const auto [searches, isNew] = world.state<UserSearches>().byAccount.try_emplace(account);
    WorldRandom rng(qChecksum(account.toUtf8()));
    for (int i = 1; isNew && i <= count; ++i) {
        const AtlasPlace &city = world.atlas().cities()[size_t(rng.below(largestCities))];
        searches->second += QVariantMap{{"dest_id", city.id},
                                        {"dest_type", "city"},
                                        {"dest_name", world.atlas().name(city, call.language())},
                                        {"created", Calendar::now().addDays(-i).toSecsSinceEpoch()},
                                        {"checkin", Calendar::today().addDays(i * 7).toString(Qt::ISODate)},
                                        {"numdays", i},
                                        {"nights", i},
                                        {"occupancy", 2},
                                        {"total_rooms", 1},
                                        {"total_adults", 2},
                                        {"child_ages", QVariantList()},
                                        {"source", "web"}};
    }
    return searches->second;
}

} // namespace

static QVariant getUserSearches(const ServerCall &call, World &world)
{
    return call.has("auth_token") ? searchesOf(call, world) : QVariantList();
}
SERVER_METHOD("mobile.getUserSearches", getUserSearches);

static QVariant deleteUserSearch(const ServerCall &call, World &world)
{
    if (!call.has("auth_token"))
        return serverFault(ServerFaultCode::MissingArgument, call, "not signed in");
    searchesOf(call, world).removeIf([&](const QVariant &search) {
        const QVariantMap values = search.toMap();
        const bool isThis = values["dest_id"].toLongLong() == call.integer("dest_id")
            && values["dest_type"] == call.text("dest_type")
            && values["created"].toLongLong() == call.integer("created_epoch");
        return isThis || call.flag("delete_all");
    });
    return QVariantMap{{"success", true}};
}
SERVER_METHOD("mobile.deleteUserSearch", deleteUserSearch);
