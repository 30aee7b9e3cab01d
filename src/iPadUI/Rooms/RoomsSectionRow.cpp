/*
 * Sorts a hotel's offers into three groups and joins them into one list of rows, each warning
 * ahead of the offers it is about.
 */
#include "iPadUI/Rooms/RoomsSectionRow.h"

#include "Core/DataModel/Hotel/OfferTerms.h"
#include "Core/DataModel/Reservation/Resvana.h"

std::vector<RoomsSectionRow> roomsSectionRows(const Hotel &hotel, const Resvana &stay, bool hasFailed)
{
    using Kind = RoomsSectionRow::Kind;
    std::vector<RoomsSectionRow> matching, filteredOut, tooSmall;
    for (const auto &room : hotel.rooms()) {
        // Size is checked before the filters: for 3 adults, a room for 2 is too small even if it
        // is wanted.
        auto &group = room->maxPersons < stay.adultsCount() ? tooSmall : isWanted(*room) ? matching : filteredOut;
        group.push_back({Kind::Room, room});
    }

    const bool hasRecommendation = !hotel.roomRecommendations().empty();
    std::vector<RoomsSectionRow> rows{{Kind::Availability}};
    if (hasRecommendation)
        rows.push_back({Kind::Recommendation});
    std::ranges::copy(matching, std::back_inserter(rows));
    if (!filteredOut.empty())
        rows.push_back({Kind::FilteredOutWarning});
    std::ranges::copy(filteredOut, std::back_inserter(rows));
    // With a recommendation and two or more rooms the warning is dropped, but the small rooms are
    // still listed.
    if (!tooSmall.empty() && !(hasRecommendation && stay.roomsCount() > 1))
        rows.push_back({Kind::GuestsWarning});
    std::ranges::copy(tooSmall, std::back_inserter(rows));

    if (!hotel.rooms().empty())
        rows.push_back({Kind::Checkout});
    // A failure replaces the message about no rooms, and can also follow offers that are already
    // there.
    if (hasFailed)
        rows.push_back({Kind::Failure});
    else if (hotel.rooms().empty())
        rows.push_back({Kind::NoRooms});
    return rows;
}
