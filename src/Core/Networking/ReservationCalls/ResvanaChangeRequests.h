#pragma once

#include "Core/Networking/Requests/ReservationChanges/RZKChangeRoomReservationRequestConfig.h"
#include "Core/Networking/Requests/ReservationChanges/RZKGetHotelReservationChangeInfoRequestConfig.h"
#include "Core/Networking/ReservationCalls/ResvanaCredentials.h"

RZKGetHotelReservationChangeInfoRequestConfig changeInfoRequest(const ResvanaCredentials &resvana);

struct RoomGuestDetails
{
    QString guestName;
    int numberOfGuests = 0;
    QString smokingPreference = {}; // null leaves it unchanged
};

// Sends all of `wanted`, and names what differs from `current`. An empty name changes nothing.
RZKChangeRoomReservationRequestConfig changeRoomRequest(const ResvanaCredentials &resvana, quint64 roomReservationId,
                                                        const RoomGuestDetails &current,
                                                        const RoomGuestDetails &wanted);
