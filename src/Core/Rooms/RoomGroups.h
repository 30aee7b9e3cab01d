#pragma once

#include "Core/DataModel/Rooms/RZRoomBlock.h"

class Resvana;

// The offers of the stay's property, as the phone's room list groups them.
struct RoomGroups
{
    RoomGroups() = default;
    // Limited to `roomsToDisplay`, by offer ID, unless that is empty.
    RoomGroups(const Resvana &stay, const RZRoomBlocks &roomsToDisplay);

    bool hasGroupSuggestion = false;
    RZRoomBlocks mainRooms;
    RZRoomBlocks filteredOutRooms; // don't match the search's filters
    RZRoomBlocks additionalRooms;  // too small for the adults

    int count() const { return int(mainRooms.size() + filteredOutRooms.size() + additionalRooms.size()); }
};
