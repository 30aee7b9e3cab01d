/*
 * Lists the booked rooms of a reservation in one common form, whichever source they come from.
 * reservedRooms takes the server's records if the experiment says so, and turns to the offers if
 * that yields nothing. Guest names that are still missing are then replaced by the booker's, which
 * has to happen last so that it covers both sources.
 */
#include "Core/Confirmation/Summary/ReservedRoom.h"

#include "Core/Confirmation/Summary/PriceSummary.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Reservation/RZFullName.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

// The first policy of the type wins. The pointer leads into this room's own list, so it must not
// be used after the room is gone or its policies have changed.
const HotelPolicy *ReservedRoom::policyForType(HotelPolicyType type) const
{
    const auto found = std::ranges::find(policies, type, &HotelPolicy::policyType);
    return found == policies.end() ? nullptr : &*found;
}

// A cancel date of any content marks the room as cancelled. The price is the record's own and
// needs no subtraction, unlike the running totals of an offer.
static ReservedRoom roomFromRecord(const RZRoomReservation &record)
{
    return {
        .name = record.name,
        .roomDescription = record.roomDescription,
        .photo = record.roomPhoto,
        .isCancelled = !record.cancelDate.isEmpty(),
        .guestName = record.guestName,
        .smokingPreference = record.smoking(),
        .price = record.price,
        .currencyCode = record.currencyCode,
        .charges = chargeTextsInBrackets(record.extraCharges),
        .policies = record.policies,
    };
}

// The index selects both the booked instance and the step in the offer's running prices, so it
// must count cancelled rooms too. The charges come from the first price whatever the index.
static ReservedRoom roomFromOffer(const RZCompletedResvana &resvana, const RZRoomBlock &offer, size_t index)
{
    const BookedRoomInstance &instance = resvana.bookedRoomInstancesForRoom(offer)[index];
    const std::vector<Price> &prices = offer.incrementalPrice;
    return {
        .name = offer.name,
        .roomDescription = resvana.descriptionOfRoom(offer, index),
        .photo = offer.picture60URLs.empty() ? QUrl() : offer.picture60URLs.front().URL,
        .isCancelled = instance.cancelled,
        .guestName = instance.guestName,
        .smokingPreference = instance.smokingPreference,
        .price = priceOfRoomAtIndex(offer, index),
        .currencyCode = offer.currencyCode,
        .charges = prices.empty() ? QStringList() : chargeTextsInBrackets(prices.front().extraCharges),
        .policies = offer.policies(),
    };
}

static std::vector<ReservedRoom> roomsFromOffers(const RZCompletedResvana &resvana)
{
    std::vector<ReservedRoom> rooms;
    for (const auto &offer : resvana.roomBlocks()) {
        for (size_t index = 0; index < resvana.bookedRoomInstancesForRoom(*offer).size(); ++index) {
            ReservedRoom room = roomFromOffer(resvana, *offer, index);
            // The number of rooms so far serves as the position among the records, which relies on
            // both having the same order. After an offer with two rooms, the next offer's first
            // room takes the photo of record 2, counted from zero.
            if (room.photo.isEmpty() && rooms.size() < resvana.roomReservations.size())
                room.photo = resvana.roomReservations[rooms.size()]->roomPhoto;
            // A later room borrows the first room's guest. If that one is unnamed as well, the
            // name stays empty until reservedRooms fills in the booker.
            if (room.guestName.isEmpty() && !rooms.empty())
                room.guestName = rooms.front().guestName;
            rooms.push_back(std::move(room));
        }
    }
    return rooms;
}

std::vector<ReservedRoom> reservedRooms(const RZCompletedResvana &resvana)
{
    std::vector<ReservedRoom> rooms;
    if (trackVariant(tagForDevice("pbss_confirmation_room_policy_fix")) != 0)
        std::ranges::transform(resvana.roomReservations, std::back_inserter(rooms),
                               [](const auto &record) { return roomFromRecord(*record); });
    // A reservation that has just been made has no records yet.
    if (rooms.empty())
        rooms = roomsFromOffers(resvana);

    for (ReservedRoom &room : rooms) {
        if (room.guestName.isEmpty())
            room.guestName = RZFullName::fullNameWithFirstName(resvana.bookerFirstName, resvana.bookerLastName);
    }
    return rooms;
}
