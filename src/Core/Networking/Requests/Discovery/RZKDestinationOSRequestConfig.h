#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Extra content for a reservation's destination screen.
class RZKDestinationOSRequestConfig : public RZKRequestConfig2
{
public:
    RZKDestinationOSRequestConfig(quint64 bn, const QString &pincode);
    QString receiver() const override { return "mobile.destinationOS"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString pincode;
    quint8 locationExtraInfo = unset;
    quint8 nearestLandmark = unset;
    quint8 galleries = unset;
    quint8 actions = unset;
    quint8 infoTable = unset;
    quint8 otRestaurantInfo = unset;
    float latitude = unset;
    float longitude = unset;
};
