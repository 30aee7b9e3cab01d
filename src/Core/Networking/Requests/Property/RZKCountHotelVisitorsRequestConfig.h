#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// How many users are viewing a property.
class RZKCountHotelVisitorsRequestConfig : public RZKRequestConfig1
{
public:
    explicit RZKCountHotelVisitorsRequestConfig(qint64 hotelId = 0) : hotelId(hotelId) {}

    QString receiver() const override { return "resvanas.countHotelVisitors"; }
    const Fields &fields() const override;

    qint64 hotelId;
};
