#pragma once

#include "Core/Networking/Requests/ReservationChanges/RZKChangeRoomReservationRequestConfig.h"

// Checks a change of a room without making it.
class RZKCanModifyRoomReservationRequestConfig : public RZKChangeRoomReservationRequestConfig
{
public:
    explicit RZKCanModifyRoomReservationRequestConfig(const RZKChangeRoomReservationRequestConfig &change)
        : RZKChangeRoomReservationRequestConfig(change)
    {
    }

    QString receiver() const override { return "mobile.canModifyRoomReservation"; }
};
