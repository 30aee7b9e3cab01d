#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The user's own review of a stay.
class RZKGetHotelReservationReviewRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getHotelReservationReview"; }
    const Fields &fields() const override;

    qint64 bn = unset; // the reservation number
    QString hotelreservationId;
    quint8 includeHotelInfo = unset;
    QString reviewInvitationId;
};
