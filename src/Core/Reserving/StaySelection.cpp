/*
 * Takes a snapshot of a stay's property, dates and booked rooms per block, to be compared with a
 * later one.
 */
#include "Core/Reserving/StaySelection.h"

#include "Core/DataModel/Reservation/Resvana.h"

StaySelection::StaySelection(const Resvana &stay)
    : hotelID(orEmpty(stay.hotel()).hotel_id), checkin(stay.checkin()), checkout(stay.checkout())
{
    for (const auto &block : stay.roomBlocks())
        roomCountsByBlockID[block->blockId] = stay.bookedCountForRoom(*block);
}
