/*
 * Keeps the recent searches of accounts in the "searches" table. Events from the log add or delete
 * searches by destination, while the server methods list them and delete single ones or all. Each
 * access names the same seeding function, so the demo accounts have searches whichever of these
 * comes first. Records hold the values in the form in which the list is returned, apart from a
 * city's name, which is looked up when listing.
 */
#include "servers/Methods/History/UserSearches.h"

#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"
#include "servers/World/WorldRandom.h"

#include "Platform/Foundation/Calendar.h"

namespace {

// A few recent searches from another device.
void seedSearches(StoredTable &table, World &world)
{
    constexpr int count = 4, largestCities = 50;
    for (const qint64 account : {DemoAccount::Plain, DemoAccount::Member, DemoAccount::Business}) {
        // The account number is the seed, so an account gets the same cities each time the table
        // is seeded.
        WorldRandom rng{quint64(account)};
        for (int i = 1; i <= count; ++i) {
            const AtlasPlace &city = world.atlas().cities()[size_t(rng.below(largestCities))];
            // The third search, for example, was made 3 days ago for 3 nights from 21 days ahead.
            // No name is stored, because getUserSearches adds it in the language of the call.
            table.save({.owner = account,
                        .values = {{"dest_id", city.id},
                                   {"dest_type", "city"},
                                   {"created", Calendar::now().addDays(-i).toSecsSinceEpoch()},
                                   {"checkin", Calendar::today().addDays(i * 7).toString(Qt::ISODate)},
                                   {"numdays", i},
                                   {"nights", i},
                                   {"occupancy", 2},
                                   {"total_rooms", 1},
                                   {"total_adults", 2},
                                   {"child_ages", QVariantList()},
                                   {"source", "web"}}});
        }
    }
}

// Compares the ids as numbers, since an event may carry as text what a record holds as a number.
// The type must match too.
bool isFor(const StoredRecord &search, const QVariantMap &destination)
{
    return search.values["dest_id"].toLongLong() == destination["dest_id"].toLongLong()
        && search.values["dest_type"] == destination["dest_type"];
}

} // namespace

// A new search replaces an earlier one for the same destination.
void applySearchEvent(const QString &message, const QVariantMap &data, World &world)
{
    const bool adds = message == u"user_searched";
    if (!adds && message != u"user_deleted_search")
        return;
    const auto account = Accounts(world).findByToken(data["auth_token"].toString());
    // An id that is absent or isn't a number reads as 0 and is dropped here, before it can touch
    // the stored searches.
    if (!account || data["dest_id"].toLongLong() == 0)
        return;
    StoredTable searches = world.table("searches", seedSearches);
    // Runs for both messages: a deletion ends after this loop, and a new search goes on to be
    // saved. Unlike deleteUserSearch, it ignores when the earlier search was made.
    for (const StoredRecord &earlier : searches.ownedBy(account->id)) {
        if (isFor(earlier, data))
            searches.remove(earlier.id);
    }
    if (!adds)
        return;
    // The key stays empty because earlier searches are found by isFor, not by key. The time comes
    // from the event's data, and one value fills both "numdays" and "nights", as one fills both
    // "occupancy" and "total_adults".
    searches.save({.owner = account->id,
                   .key = {},
                   .values = {{"dest_id", data["dest_id"]},
                              {"dest_type", data["dest_type"]},
                              {"dest_name", data["destination"]},
                              {"created", data["epoch"].toLongLong()},
                              {"checkin", data["checkin"]},
                              {"numdays", data["numdays"]},
                              {"nights", data["numdays"]},
                              {"occupancy", data["occupancy"].toInt()},
                              {"total_rooms", data["rooms"].toInt()},
                              {"total_adults", data["occupancy"].toInt()},
                              {"child_ages", data["child_ages"].toList()}}});
}

static QVariant getUserSearches(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    QVariantList searches;
    for (StoredRecord &search : world.table("searches", seedSearches).ownedBy(account->id)) {
        // A city gets its name in the language of the call, which replaces the name stored with
        // the search. Other destinations keep the stored one.
        if (const AtlasPlace *city = world.atlas().find(PlaceKind::City, search.values["dest_id"].toLongLong()))
            search.values["dest_name"] = world.atlas().name(*city, call.language());
        searches += search.values;
    }
    return searches;
}
SERVER_METHOD("mobile.getUserSearches", getUserSearches);

static QVariant deleteUserSearch(const ServerCall &call, World &world)
{
    const std::optional<Account> account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    StoredTable searches = world.table("searches", seedSearches);
    for (const StoredRecord &search : searches.ownedBy(account->id)) {
        // The creation time must match as well as the destination, so a request made with an
        // outdated time leaves a newer search alone.
        const bool isRequested = search.values["dest_id"].toLongLong() == call.integer("dest_id")
            && search.values["dest_type"] == call.text("dest_type")
            && search.values["created"].toLongLong() == call.integer("created_epoch");
        if (isRequested || call.flag("delete_all"))
            searches.remove(search.id);
    }
    // Also the answer when no search matched, so deleting twice is not an error.
    return QVariantMap{{"success", true}};
}
SERVER_METHOD("mobile.deleteUserSearch", deleteUserSearch);
