#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// A request for one room. Without a type, it asks what can be requested.
class RZKSpecialChangeRequest2RequestConfig : public RZKRequestConfig2
{
public:
    RZKSpecialChangeRequest2RequestConfig(quint64 bn, const QString &pincode, quint64 rresId);

    QString receiver() const override { return "mobile.specialChangeRequest2"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString pincode;
    quint64 rresId = unset; // the ID of the room reservation
    QString requestType;
    quint8 breakfast = unset;
    quint8 lunch = unset;
    quint8 dinner = unset;
    QString extrabedAge;
    QString bed;
    QString parkingPlaces;
    QString hourIn;
    QString hourOut;
    QString message;
    QString lumaroFreebieType;
    QString currencyCode;
    quint8 showCicoInfo = unset;
};
