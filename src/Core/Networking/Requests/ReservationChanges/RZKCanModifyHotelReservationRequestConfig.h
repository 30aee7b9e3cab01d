#pragma once

#include "Core/Networking/Requests/ReservationChanges/RZKNewDatesRequestConfig.h"

// Checks new dates without changing the reservation.
class RZKCanModifyHotelReservationRequestConfig : public RZKNewDatesRequestConfig
{
public:
    using RZKNewDatesRequestConfig::RZKNewDatesRequestConfig;
    QString receiver() const override { return "mobile.canModifyHotelReservation"; }
};
