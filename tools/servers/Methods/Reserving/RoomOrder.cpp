/*
 * Reads the stay and the rooms of a call and matches them with the offers that the property has
 * for that stay. The constructor reads the stay first, because the offers depend on the property
 * and the dates, and stops at the first fault. After a fault, the property may be null and the
 * lines incomplete, so `fault` has to be checked before the rest is used.
 */
#include "servers/Methods/Reserving/RoomOrder.h"

#include "servers/Methods/Reserving/Refusals.h"
#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomInventory.h"
#include "servers/Methods/ServerCall.h"
#include "servers/Methods/StayArguments.h"
#include "servers/World/World.h"

#include <numeric>

RoomOrder::RoomOrder(const ServerCall &call, World &world)
{
    fault = readStay(call, world);
    if (!fault.isValid())
        fault = readLines(call, world);
}

QVariant RoomOrder::readStay(const ServerCall &call, World &world)
{
    property = world.property(call.integer("hotel_id"));
    if (!property)
        return serverFault(ServerFaultCode::NotFound, call, "unknown property");
    stay = {.arrival = call.day("begin_date"), .adults = 1};
    setGuest(stay, call, world);
    stay.nights = nightsBetween(stay.arrival, call.day("end_date"));
    if (!stay.nights)
        return serverFault(ServerFaultCode::MissingArgument, call, "begin_date and end_date name no stay");
    return {};
}

QVariant RoomOrder::readLines(const ServerCall &call, World &world)
{
    const QStringList ids = call.list("block_id");
    const QList<qint64> counts = call.integers("block_qty");
    // The sizes are compared first, since the minimum of an empty list is undefined.
    if (ids.isEmpty() || counts.size() != ids.size() || std::ranges::min(counts) < 1)
        return serverFault(ServerFaultCode::MissingArgument, call, "block_id and block_qty don't match");

    const std::vector<WorldOffer> offers = RoomInventory(world).offers(*property, stay);
    QHash<qint64, qint64> takenByRoomID; // the offers of a room share what is left of it
    for (qsizetype index = 0; index < ids.size(); ++index) {
        const auto offer = std::ranges::find(offers, ids[index], blockId);
        if (offer == offers.end() || counts[index] > offer->left)
            return refusalFault(Refusal::RoomFull, call);
        // With three rooms left, four of one offer are RoomFull above, while two each of two
        // offers for the same room add up to 4 and are refused here.
        if ((takenByRoomID[offer->room.id] += counts[index]) > offer->left)
            return refusalFault(Refusal::Combination, call);
        // Lines keep the order of the call, to which its lists of prices and guests refer.
        lines.push_back({*offer, int(counts[index])});
    }
    return {};
}

double RoomOrder::price() const
{
    // The start value sets the type of the sum, so it has to be 0.0 to keep the cents.
    return std::transform_reduce(lines.begin(), lines.end(), 0.0, std::plus(), std::mem_fn(&Line::price));
}

int RoomOrder::numberOfRooms() const
{
    return std::transform_reduce(lines.begin(), lines.end(), 0, std::plus(), std::mem_fn(&Line::count));
}

QDate RoomOrder::refundableUntil() const
{
    QDate first;
    for (const Line &line : lines) {
        // Offers that aren't refundable are passed over and don't make the whole order so.
        if (const auto &until = line.offer.refundableUntil; until && (!first.isValid() || *until < first))
            first = *until;
    }
    return first;
}
