#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/CompletedReservation/RZRoomReservation.h"

struct RZSpecialRequestsInfo;

enum class RoomAction { ChangeGuestDetails, Cancel, CheckInOutTimes, SpecialRequests, AddMealPlan };

// What the manage screen offers for a room, in order. `offer` is null until the room's requests have been looked up.
std::vector<RoomAction> actionsForRoom(const RZRoomReservation &room, const RZCompletedResvana &resvana,
                                       const RZSpecialRequestsInfo *offer);

std::vector<std::shared_ptr<RZRoomReservation>> nonCancelledRoomReservations(const RZCompletedResvana &resvana);
// The booker's name if the room has no guest.
QString guestNameForRoomReservation(const RZRoomReservation &room, const RZCompletedResvana &resvana);
// The guest, and the price if only that tells the room from another one, such as one without breakfast.
QString roomSubtitle(const RZRoomReservation &room, const RZCompletedResvana &resvana);
