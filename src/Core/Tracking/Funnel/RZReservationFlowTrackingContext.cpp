/*
 * Gathers marks while the user looks at and selects rooms, and turns them into a single event for
 * a reservation. Marks are keyed by block identifier and are not removed, but the report covers
 * only the rooms that are in the stay at that moment.
 */
#include "Core/Tracking/Funnel/RZReservationFlowTrackingContext.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Foundation/Device.h"

void RZReservationFlowTrackingContext::markRoomSeen(const RZRoomBlock &room)
{
    seenBlockIds_.insert(room.blockId);
}

void RZReservationFlowTrackingContext::markRoomSelected(const RZRoomBlock &room, Origin origin)
{
    // The entry made here is what isRoomSelected looks for. Selecting a room twice from the same
    // origin counts once.
    originsByBlockId_[room.blockId].insert(origin);
}

bool RZReservationFlowTrackingContext::isRoomSelected(const RZRoomBlock &room) const
{
    return originsByBlockId_.contains(room.blockId);
}

void RZReservationFlowTrackingContext::trackForResvana(const Resvana &stay) const
{
    QVariantList rooms;
    for (const auto &room : stay.roomBlocks()) {
        QVariantList origins;
        // A room that was never marked as selected is still reported, with an empty list of
        // origins.
        if (const auto selected = originsByBlockId_.find(room->blockId); selected != originsByBlockId_.end()) {
            // The set is sorted by value, not by time: a room selected from RoomPage and then
            // RoomList reports 1, 2.
            for (const Origin origin : selected->second)
                origins += int(origin);
        }
        rooms += QVariantMap{
            {"block_id", room->blockId}, {"seen", seenBlockIds_.contains(room->blockId)}, {"selected_from", origins}};
    }
    EventLog::skrell("reservation_flow",
                     {{"rooms", rooms},
                      {"multiple_rooms", totalNumberOfRooms(stay) > 1},
                      {"tablet", Device::isTablet()},
                      {"reserved_from", int(reservedFrom_)}});
}
