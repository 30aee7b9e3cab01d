/*
 * Checks and changes the selection held by the stay, which is the only state involved. The number
 * of an offer's incremental prices serves as its number of rooms.
 */
#include "Core/Rooms/RoomSelection.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

bool modalRoomSelectionExperimentActive()
{
    return trackVariant(roomSelectionExperiment) != 0;
}

bool canAddRoom(const Resvana &stay, const RZRoomBlock &room)
{
    if (trackVariant("rhpb_fix_room_selection") == 0)
        return stay.isRoomAvaliable(room);
    return stay.totalRoomsBookedWithRoomId(room.roomId) < int(room.incrementalPrice.size());
}

std::optional<double> pricePerRoom(const Resvana &stay, const RZRoomBlock &room)
{
    if (room.incrementalPrice.empty())
        return {};
    // The lower bound of 1 avoids dividing by zero while nothing is selected. A total of 300 for 3
    // selected rooms gives 100.
    return totalPriceForRoom(stay, room) / std::max(stay.bookedCountForRoom(room), 1);
}

bool selectOnly(Resvana &stay, const RZRoomBlock &room)
{
    // This test must precede the clearing, or a refused offer would cost the user the earlier
    // selection.
    if (room.incrementalPrice.empty())
        return false;
    stay.clearBookedCountForAllRooms();
    stay.setBookedCount(1, room);
    return true;
}

SelectionProblem selectionProblem(const Resvana &stay)
{
    if (stay.roomBlocks().empty())
        return SelectionProblem::NoRooms;
    return maximumGuestCapacity(stay) < stay.adultsCount() ? SelectionProblem::TooFewBeds : SelectionProblem::None;
}
