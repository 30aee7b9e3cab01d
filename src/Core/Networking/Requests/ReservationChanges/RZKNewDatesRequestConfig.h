#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The arguments of the methods that check or change the dates of a stay.
class RZKNewDatesRequestConfig : public RZKRequestConfig2
{
public:
    RZKNewDatesRequestConfig(const QString &bn, QDate newCheckin, QDate newCheckout, const QString &pincode);
    const Fields &fields() const override;

    QString bn; // the reservation number
    QDate newCheckin;
    QDate newCheckout;
    QString pincode;
    quint8 allowPast = unset;
    quint8 is24hr = unset;
};
