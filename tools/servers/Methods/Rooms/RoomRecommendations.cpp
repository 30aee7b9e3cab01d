/*
 * Reads the party and its wishes from a call, has RoomCombination find the cheapest rooms, and
 * turns them into the entries of a response. The wishes are a preference and not a condition: if
 * the party doesn't fit in the offers that meet them, all offers are tried.
 */
#include "servers/Methods/Rooms/RoomRecommendations.h"

#include "servers/Methods/Rooms/OfferTerms.h"
#include "servers/Methods/Rooms/RoomCombination.h"
#include "servers/Methods/ServerCall.h"

static std::vector<RoomGuests> requestedGuests(const ServerCall &call)
{
    QList<int> adults, childAges;
    for (const qint64 count : call.integers("rec_guest_qty"))
        adults += int(count);
    // The single number counts only if the call lists no rooms, and then stands for one room with
    // that many adults.
    if (adults.isEmpty() && call.integer("recommend_for") > 0)
        adults += int(call.integer("recommend_for"));
    for (const qint64 age : call.integers("rec_children_age"))
        childAges += int(age);
    // Without adults there is no room to put a child in, and inRooms needs one.
    return adults.isEmpty() ? std::vector<RoomGuests>() : RoomGuests::inRooms(adults, childAges);
}

std::optional<RoomCombination> recommendedRooms(const std::vector<WorldOffer> &offers, const WorldProperty &property,
                                                int nights, const ServerCall &call)
{
    const RequestedTerms terms{.mealPlan = int(call.integer("rec_mealplan")),
                               .isRefundable = call.flag("rec_refundable"),
                               .bedType = call.text("rec_bed_type")};
    const std::vector<RoomGuests> guests = requestedGuests(call);
    // The filtered list is gone after this statement. The combination stays valid, because it
    // holds copies of its offers.
    const auto onTerms = RoomCombination::cheapest(terms.select(offers), property, nights, guests);
    return onTerms ? onTerms : RoomCombination::cheapest(offers, property, nights, guests);
}

QVariantList roomRecommendations(const std::optional<RoomCombination> &combination)
{
    QVariantList recommendations;
    if (!combination)
        return recommendations;
    // One entry for each room, so an offer that is taken twice repeats its block_id with the
    // guests of each room.
    for (const RoomCombination::Room &room : combination->rooms) {
        recommendations += QVariantMap{{"block_id", blockId(room.offer)},
                                       {"adults", room.guests.adults},
                                       {"children", room.guests.children},
                                       {"babies", room.guests.babies},
                                       {"number_of_extra_beds_for_children", room.extraBeds},
                                       {"extra_beds_for_children_price_in_hotel_currency", room.extraBedsPrice},
                                       {"number_of_extra_babycots", room.cots},
                                       {"extra_babycots_price_in_hotel_currency", room.cotsPrice}};
    }
    return recommendations;
}
