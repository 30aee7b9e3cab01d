#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKChangeHotelReservationRequestConfig : public RZKRequestConfig2
{
public:
    RZKChangeHotelReservationRequestConfig(const QString &bn, QDate newCheckin, QDate newCheckout,
                                           const QString &pincode);
    QString receiver() const override { return "mobile.changeHotelReservation"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QDate newCheckin;
    QDate newCheckout;
    QString pincode;
    quint8 allowPast = unset;
    quint8 is24hr = unset;
};
