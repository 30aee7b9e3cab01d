#pragma once

#include "Core/Networking/Requests/MyReservations/RZKResvanaDetailsRequestConfig.h"

// Reservations by number and PIN. Both lists have the same order.
class RZKGetMyResvanaRequestConfig : public RZKResvanaDetailsRequestConfig
{
public:
    QString receiver() const override { return "resvanas.getMyResvana"; }
    const Fields &fields() const override;

    QStringList bn;
    QStringList pincode;
    quint8 showBbRewards = unset;
    quint8 showOverbooked = unset;
    quint8 supportActions = unset;
};
