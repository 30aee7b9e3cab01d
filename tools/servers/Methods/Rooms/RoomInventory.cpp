/*
 * Works out what can still be sold for a stay. The constructor reads the recorded sales once and
 * files their rooms by room id, so a sale recorded later doesn't show in an inventory that already
 * exists. The two server controls leave sold-out properties and price factors in the state of the
 * World, and offers looks them up anew on each call.
 */
#include "servers/Methods/Rooms/RoomInventory.h"

#include "servers/Methods/Reservations/Reservations.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

#include "Platform/Foundation/Calendar.h"

namespace {

struct MarketChanges
{
    QSet<qint64> soldOut;
    QHash<qint64, double> priceFactors;
};

} // namespace

RoomInventory::RoomInventory(World &world, const QString &ignoredReservation) : world_(world)
{
    for (const StoredRecord &sale : world.table("sales").all()) {
        if (sale.key == ignoredReservation)
            continue;
        // A sale is no more than a key. Dates and rooms come from the reservation as it is now, so
        // cancelled rooms drop out, and a reservation that isn't found takes no rooms.
        const QVariantMap reservation = Reservations(world).find(sale.key).value_or(StoredRecord()).values;
        const QDate checkin = reservation["checkin"].toDate();
        for (const QVariant &entry : reservation["rooms"].toList()) {
            if (const QVariantMap room = entry.toMap(); !room.contains("cancelled"))
                salesByRoomID_.insert(room["room_id"].toLongLong(),
                                      {checkin, checkin.addDays(reservation["nights"].toInt())});
        }
    }
}

void RoomInventory::recordSale(World &world, const QString &reservationNumber)
{
    world.table("sales").save({.key = reservationNumber, .values = {}});
}

std::vector<WorldOffer> RoomInventory::offers(const WorldProperty &property, const WorldStay &stay) const
{
    const MarketChanges &changes = world_.state<MarketChanges>();
    if (changes.soldOut.contains(property.id))
        return {};
    const auto overlaps = [&](const Sale &sale) {
        // The day of departure is free again: a sale that ends on the 5th doesn't clash with an
        // arrival on the 5th.
        return sale.checkin < stay.departure() && stay.arrival < sale.checkout;
    };
    std::vector<WorldOffer> offers = WorldOffer::of(property, stay, Calendar::today());
    for (WorldOffer &offer : offers) {
        const auto [first, last] = salesByRoomID_.equal_range(offer.room.id);
        offer.left -= int(std::count_if(first, last, overlaps));
        if (const auto factor = changes.priceFactors.find(property.id); factor != changes.priceFactors.end()) {
            // The three prices change together and are rounded to whole units: with a factor of
            // 1.1, 80 becomes 88.
            for (double *price : {&offer.price, &offer.usualPrice, &offer.nonMemberPrice})
                *price = std::round(*price * *factor);
        }
    }
    std::erase_if(offers, [](const WorldOffer &offer) { return offer.left <= 0; });
    return offers;
}

// Argument: "hotel_id".
static QVariant sellOut(const ServerCall &call, World &world)
{
    world.state<MarketChanges>().soldOut.insert(call.integer("hotel_id"));
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("sellOut", sellOut);

// Arguments: "hotel_id" and "percent", which can be negative.
static QVariant raisePrices(const ServerCall &call, World &world)
{
    // Replaces an earlier factor instead of multiplying it: 10 and then 20 percent give 1.2. With
    // -25 the factor is 0.75.
    world.state<MarketChanges>().priceFactors.insert(call.integer("hotel_id"), 1 + call.number("percent", 10) / 100);
    return QVariantMap{{"ok", 1}};
}
SERVER_CONTROL("raisePrices", raisePrices);
