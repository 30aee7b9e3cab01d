#pragma once

#include "Core/Managing/RoomRequests/RZSpecialRequestsInfo.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/RequestHandle.h"

class RZCompletedResvana;
struct RZRoomReservation;

// Doesn't complete if the request fails; the room then has nothing to offer.
RequestHandle fetchSpecialRequestAvailability(const RZRoomReservation &room, const RZCompletedResvana &resvana,
                                              std::function<void(const RZSpecialRequestsInfo &)> completion);

struct RoomRequest
{
    RoomRequestType type;
    RequestOptions selectedOptions; // at least one
    // Identifies a visit of the screen. In one visit, a request whose response was lost reaches the property once.
    // Before the next one the user was told to ask the property, which may have removed it.
    QString visit = {};
};

// Each screen has its own experiment that chooses between the two clients.
RequestHandle sendRoomRequest(const RoomRequest &request, const RZRoomReservation &room,
                              const RZCompletedResvana &resvana, std::string_view clientExperiment,
                              std::function<void(const Error &)> completion);

// The kinds that the screen of a room's requests lists.
std::vector<RoomRequestType> offeredRequestTypes(const RZSpecialRequestsInfo &info);
// Whether meals have a row of their own on the manage screen.
bool isMealPlanAnAddOn();
// Whether the check-in and check-out times have one.
bool areTimesOnManageScreen();
