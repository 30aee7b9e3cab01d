#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Directions to a property. Not used yet.
class RZKGetToHotelRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetToHotelRequestConfig(qint64 hotelId);
    QString receiver() const override { return "mobile.getToHotel"; }
    const Fields &fields() const override;

    qint64 hotelId = unset;
    quint8 uber = unset;
};
