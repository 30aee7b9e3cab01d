/*
 * Keeps the viewed and the favourite hotels of accounts in two tables of the world, with one
 * record for each pair of account and hotel. Events and page views change the tables, and the two
 * server methods read them through the same response code. Both tables are reached through
 * functions that pass along their seeding, so use those and not the table names.
 */
#include "servers/Methods/History/HotelHistory.h"

#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include "Platform/Foundation/Calendar.h"

namespace {

QString historyKey(qint64 account, qint64 hotel)
{
    return QString("%1/%2").arg(account).arg(hotel);
}

// Reuses the id of an existing record with the same key, so that seeing a hotel again renews its
// time and doesn't list it twice.
void addToHistory(StoredTable &table, qint64 account, qint64 hotel, qint64 epoch)
{
    const QString key = historyKey(account, hotel);
    table.save(
        {table.findByKey(key).value_or(StoredRecord()).id, account, key, {{"hotel_id", hotel}, {"epoch", epoch}}});
}

// Popular properties of the largest cities, one day apart.
void seedHistory(StoredTable &table, World &world, qint64 account, size_t count)
{
    constexpr size_t cityCount = 4;
    // Goes round the four cities and moves one property down after each round. The account's last
    // digit shifts the start: for an account ending in 3, i = 5 gives the second city and position
    // 3 + 1 = 4. The remainder wraps round in a small city, which must have at least one property.
    for (size_t i = 0; i < count; ++i) {
        const auto &properties = world.city(world.atlas().cities()[i % cityCount]).byPopularity();
        const qint64 hotel = properties[(size_t(account % 10) + i / cityCount) % properties.size()]->id;
        // Starts at yesterday, so that what a user views now comes before the seeded entries.
        addToHistory(table, account, hotel, Calendar::now().addDays(-qint64(i) - 1).toSecsSinceEpoch());
    }
}

StoredTable seenHotels(World &world)
{
    return world.table("seen_hotels", [](StoredTable &table, World &world) {
        for (const qint64 account : {DemoAccount::Plain, DemoAccount::Member, DemoAccount::Business})
            seedHistory(table, world, account, 8);
        seedHistory(table, world, DemoAccount::Frequent, 30);
    });
}

StoredTable favoriteHotels(World &world)
{
    return world.table("favorite_hotels",
                       [](StoredTable &table, World &world) { seedHistory(table, world, DemoAccount::Frequent, 56); });
}

// The newest first.
QVariant historyResponse(const StoredTable &table, const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    if (!account)
        return invalidTokenFault(call);
    QVariantList items;
    for (const StoredRecord &record : table.ownedBy(account->id))
        items += record.values;
    // Entries with equal times keep the order in which the table returned them.
    std::ranges::stable_sort(items, std::greater(),
                             [](const QVariant &item) { return item.toMap()["epoch"].toLongLong(); });
    return items;
}

QVariant getSeenHotels(const ServerCall &call, World &world)
{
    return historyResponse(seenHotels(world), call, world);
}
SERVER_METHOD("mobile.getSeenHotels", getSeenHotels);

QVariant getFavoriteHotels(const ServerCall &call, World &world)
{
    return historyResponse(favoriteHotels(world), call, world);
}
SERVER_METHOD("mobile.getFavoriteHotels", getFavoriteHotels);

} // namespace

void addSeenHotel(qint64 hotel, const ServerCall &call, World &world)
{
    if (const auto account = accountOf(call, world)) {
        StoredTable table = seenHotels(world);
        addToHistory(table, account->id, hotel, Calendar::now().toSecsSinceEpoch());
    }
}

void applyHotelEvent(const QString &message, const QVariantMap &data, qint64 epoch, World &world)
{
    // Three messages pass this check. Only the deletion of a viewed hotel concerns the viewed
    // table; the other two are about favourites.
    const bool adds = message == u"user_favorite_hotel", isSeen = message == u"user_deleted_seen_hotel";
    if (!adds && !isSeen && message != u"user_deleted_favorite_hotel")
        return;
    const auto account = Accounts(world).findByToken(data["auth_token"].toString());
    const qint64 hotel = data["hotel_id"].toLongLong();
    // Events with an unknown token or hotel are dropped without an error.
    if (!account || !world.property(hotel))
        return;
    StoredTable table = isSeen ? seenHotels(world) : favoriteHotels(world);
    // Uses the event's own time, not the current one, so the order follows what the event reports.
    // Removing a hotel that isn't in the table does nothing.
    if (adds)
        addToHistory(table, account->id, hotel, epoch);
    else if (const auto record = table.findByKey(historyKey(account->id, hotel)))
        table.remove(record->id);
}
