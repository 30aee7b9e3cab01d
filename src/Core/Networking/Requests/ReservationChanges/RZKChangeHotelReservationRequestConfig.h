#pragma once

#include "Core/Networking/Requests/ReservationChanges/RZKNewDatesRequestConfig.h"

class RZKChangeHotelReservationRequestConfig : public RZKNewDatesRequestConfig
{
public:
    using RZKNewDatesRequestConfig::RZKNewDatesRequestConfig;
    QString receiver() const override { return "mobile.changeHotelReservation"; }
};
