/*
 * Sorts the offers of a property into three lists in one pass, so each list keeps the property's
 * order and no offer lands in two of them.
 */
#include "Core/Rooms/RoomGroups.h"

#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

RoomGroups::RoomGroups(const Resvana &stay, const RZRoomBlocks &roomsToDisplay)
{
    const Hotel &hotel = orEmpty(stay.hotel());
    hasGroupSuggestion = stay.isGroupSearch() && !hotel.roomRecommendations().empty();
    // A group takes several rooms, so the base variant doesn't set small ones apart.
    const bool separatesSmallRooms =
        !hasGroupSuggestion || trackVariant("room_list_group_exceed_capacity_fix_iphone") != 0;

    for (const auto &room : hotel.rooms()) {
        const auto isSameOffer = [&](const auto &other) { return other->blockId == room->blockId; };
        if (!roomsToDisplay.empty() && std::ranges::none_of(roomsToDisplay, isSameOffer))
            continue;
        // Capacity comes before the filters: with 3 adults, a room for 2 that also misses the
        // filters is additional, not filtered out. Without the separation, it is judged by the
        // filters alone.
        if (separatesSmallRooms && room->maxPersons < stay.adultsCount())
            additionalRooms.push_back(room);
        else if (isWanted(*room))
            mainRooms.push_back(room);
        else
            filteredOutRooms.push_back(room);
    }
}
