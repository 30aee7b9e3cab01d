#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKSetResvanaFlightInfoRequestConfig : public RZKRequestConfig2
{
public:
    RZKSetResvanaFlightInfoRequestConfig(quint64 bn, const QString &pincode);
    QString receiver() const override { return "mobile.setResvanaFlightInfo"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString pincode;
    QString airline;
    quint8 deleteInfo = unset;
    QDate departureTime;
    QString flightNumber;
    QString flightType;
    quint8 getFlights = unset;
};
