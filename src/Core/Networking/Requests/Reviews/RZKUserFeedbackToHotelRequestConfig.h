#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Asks what the property did with the ratings of a stay.
class RZKUserFeedbackToHotelRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKUserFeedbackToHotelRequestConfig(quint64 bn) : bn(bn) {}
    QString receiver() const override { return "mobile.userFeedbackToHotel"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString feedback;
};
