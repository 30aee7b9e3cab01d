/*
 * Keeps an account's favourite cities in a world table and serves the call that lists or changes
 * them. A call resolves its account first, then either reads that account's records or looks up
 * one city and changes its record. Both ways rest on the key made from account and city, by which
 * a change finds an earlier record instead of adding another.
 */
#include "servers/Methods/Discovery/DestinationFavourites.h"

#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Discovery/Themes.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

// An account's favourite places. The record's key names the account and the city.

static QString keyOf(qint64 account, qint64 city)
{
    // The space keeps pairs apart that would otherwise run together: account 1 with city 23 gives
    // "1 23", account 12 with city 3 gives "12 3".
    return QStringLiteral("%1 %2").arg(account).arg(city);
}

static StoredTable favouritesTable(World &world)
{
    // The sample records take their keys from keyOf too, so that changeFavourite can find them.
    return world.table("destination_favourites", [](StoredTable &table, World &) {
        constexpr qint64 lisbon = -1898541, vienna = -2960561, tokyo = -1995499;
        for (const auto &[city, wasThere] :
             {std::pair(lisbon, "2025-05-11"), std::pair(vienna, ""), std::pair(tokyo, "")})
            table.save({.owner = DemoAccount::Member,
                        .key = keyOf(DemoAccount::Member, city),
                        .values = {{"city", city}, {"last_been_there", wasThere}}});
    });
}

QSet<qint64> favouriteCities(qint64 account, World &world)
{
    QSet<qint64> cities;
    for (const StoredRecord &favourite : favouritesTable(world).ownedBy(account))
        cities += favourite.values["city"].toLongLong();
    return cities;
}

static QVariantList listedFavourites(qint64 account, const ServerCall &call, World &world)
{
    const WorldAtlas &atlas = world.atlas();
    QVariantList list;
    for (const StoredRecord &favourite : favouritesTable(world).ownedBy(account)) {
        // A stored city that the atlas lacks leaves both pointers null, so the single test of the
        // country skips it.
        const AtlasPlace *city = atlas.find(PlaceKind::City, favourite.values["city"].toLongLong());
        const AtlasPlace *country = city ? atlas.country(city->countryCode) : nullptr;
        if (!country)
            continue;
        QVariantMap described{{"object_id", city->id}, {"object_type", "city"}};
        if (call.integer("detail_level") > 0)
            described.insert({{"name", atlas.name(*city, call.language())},
                              {"location", atlas.name(*country, call.language())},
                              {"last_been_there", favourite.values["last_been_there"]},
                              {"url_image", cityPhoto(*city, "city", call)}});
        list += described;
    }
    return list;
}

// Returns false for an unknown action.
static bool changeFavourite(qint64 account, const AtlasPlace &city, const ServerCall &call, World &world)
{
    StoredTable table = favouritesTable(world);
    const QString action = call.text("action"), key = keyOf(account, city.id);
    const std::optional<StoredRecord> known = table.findByKey(key);
    if (action == u"remove_from_favourites") {
        // Removing a city that is no favourite still counts as success, so a repeated call does no
        // harm.
        if (known)
            table.remove(known->id);
        return true;
    }
    // Starting from the known record keeps its date when the city is added again. For a city that
    // is no favourite yet, setting or unsetting the date also makes it one.
    StoredRecord favourite = known.value_or(StoredRecord{.owner = account, .key = key, .values = {{"city", city.id}}});
    if (action == u"set_last_been_there")
        favourite.values["last_been_there"] = call.list("last_been_there").value(0);
    else if (action == u"unset_last_been_there")
        favourite.values.remove("last_been_there");
    else if (action != u"add_to_favourites")
        return false;
    table.save(favourite);
    return true;
}

static QVariant userFavourites(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    if (call.text("action") == u"get_user_favourites")
        return listedFavourites(account->id, call, world);
    const QList<qint64> ids = call.integers("object_id");
    // The object type must be "city" alone, and only the first id is used.
    const AtlasPlace *city =
        call.list("object_type") == QStringList{"city"} ? world.atlas().find(PlaceKind::City, ids.value(0)) : nullptr;
    // A null city ends the evaluation here, so the table stays untouched and the answer is false.
    return QVariantMap{{"success", city && changeFavourite(account->id, *city, call, world)}};
}
SERVER_METHOD("mobile.userFavourites", userFavourites);
