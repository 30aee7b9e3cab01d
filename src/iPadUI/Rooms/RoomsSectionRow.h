#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"

class Hotel;
class Resvana;

struct RoomsSectionRow
{
    enum class Kind {
        Availability,
        Recommendation,
        Room,
        FilteredOutWarning,
        GuestsWarning,
        Checkout,
        NoRooms,
        Failure
    };

    Kind kind;
    std::shared_ptr<const RZRoomBlock> room = {};
};

// The offers that suit the search come first, then those that miss its filters, then those that are too small.
std::vector<RoomsSectionRow> roomsSectionRows(const Hotel &hotel, const Resvana &stay, bool hasFailed);
