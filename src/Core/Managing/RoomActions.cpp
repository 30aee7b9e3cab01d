/*
 * Decides which actions a reserved room gets and how the room is labelled, from the reservation's
 * current state and two experiments. The list is built in display order with early exits, so
 * nothing is stored and it can be recomputed after each change.
 */
#include "Core/Managing/RoomActions.h"

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Managing/MessagingEntryPoints.h"
#include "Core/Managing/RoomRequests/RoomRequests.h"

// Parking counts only if it must be reserved; parking that is merely available gives no row.
static bool hasRequestsWorthARow(const RZSpecialRequestsInfo &offer)
{
    return offer.hasMealplanOption || offer.hasExtraBedCapacity || offer.bedSizeChangePossible
        || offer.parkingNeedsReservation;
}

std::vector<RoomAction> actionsForRoom(const RZRoomReservation &room, const RZCompletedResvana &resvana,
                                       const RZSpecialRequestsInfo *offer)
{
    std::vector<RoomAction> actions;
    if (room.isCancelled)
        return actions;
    if (!resvana.isHotelVeltrano)
        actions.push_back(RoomAction::ChangeGuestDetails);
    // The last remaining room gets no cancel action: with two rooms of which one is cancelled, the
    // count is 1.
    if (room.canCancel && nonCancelledRoomReservations(resvana).size() > 1)
        actions.push_back(RoomAction::Cancel);
    if (areTimesOnManageScreen())
        actions.push_back(RoomAction::CheckInOutTimes);
    // The actions above don't need the offer, so they show before it has arrived. Everything below
    // dereferences it.
    if (!offer || resvana.isHotelVeltrano)
        return actions;
    if (hasRequestsWorthARow(*offer) && !shouldShowMessagingEntryPoint(resvana))
        actions.push_back(RoomAction::SpecialRequests);
    if (offer->hasMealplanOption && isMealPlanAnAddOn())
        actions.push_back(RoomAction::AddMealPlan);
    return actions;
}

std::vector<std::shared_ptr<RZRoomReservation>> nonCancelledRoomReservations(const RZCompletedResvana &resvana)
{
    // The vector is a copy, so erasing leaves the reservation's own list alone, while the rooms in
    // it are shared.
    auto rooms = resvana.roomReservations;
    std::erase_if(rooms, std::mem_fn(&RZRoomReservation::isCancelled));
    return rooms;
}

QString guestNameForRoomReservation(const RZRoomReservation &room, const RZCompletedResvana &resvana)
{
    return room.guestName.isEmpty() ? resvana.bookerFirstName + ' ' + resvana.bookerLastName : room.guestName;
}

QString roomSubtitle(const RZRoomReservation &room, const RZCompletedResvana &resvana)
{
    const QString guest = guestNameForRoomReservation(room, resvana);
    // The room itself is in this list, but its price never differs from its own. Two rooms with
    // the same name and guest at 90 and 110 both show a price; at 90 and 90 neither does.
    const bool looksLikeAnother = std::ranges::any_of(nonCancelledRoomReservations(resvana), [&](const auto &other) {
        return other->name == room.name && guestNameForRoomReservation(*other, resvana) == guest
            && other->price != room.price;
    });
    return looksLikeAnother ? guest + " · " + formatPriceConverted(room.currencyCode, room.price) : guest;
}
