#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Checks new dates without changing the reservation.
class RZKCanModifyHotelReservationRequestConfig : public RZKRequestConfig2
{
public:
    RZKCanModifyHotelReservationRequestConfig(const QString &bn, QDate newCheckin, QDate newCheckout,
                                              const QString &pincode);
    QString receiver() const override { return "mobile.canModifyHotelReservation"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QDate newCheckin;
    QDate newCheckout;
    QString pincode;
    quint8 allowPast = unset;
    quint8 is24hr = unset;
};
