#pragma once

#include "Core/Networking/Requests/MyReservations/RZKResvanaDetailsRequestConfig.h"

// One page of the account's reservations. `pagination` is "1" or the token of the previous page.
class RZKGetMyResvanasRequestConfig : public RZKResvanaDetailsRequestConfig
{
public:
    QString receiver() const override { return "mobile.getMyResvanas"; }
    const Fields &fields() const override;

    QString pagination;
    quint8 showHotelHasVantro = unset;
    quint8 showInvisible = unset;
};
