/*
 * Lets a counter rise while the selected number is below the number of the offer's incremental
 * prices: with 3 prices, a third room can be added, a fourth cannot.
 */
#include "Core/Rooms/RoomCombinations.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

bool disablesInvalidRoomCombinations()
{
    return trackVariant(tagForDevice("disable_invalid_room_combinations")) != 0;
}

bool canIncreaseNumberOfRooms(const Resvana &stay, const RZRoomBlock &room)
{
    const int selected = disablesInvalidRoomCombinations() ? stay.totalRoomsBookedWithRoomId(room.roomId)
                                                           : stay.bookedCountForRoom(room);
    return selected < int(room.incrementalPrice.size());
}
