#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// An empty travel purpose clears it.
class RZKUpdateReservationTravelPurposeRequestConfig : public RZKRequestConfig2
{
public:
    RZKUpdateReservationTravelPurposeRequestConfig(const QString &bn, const QString &pincode,
                                                   const QString &travelPurpose);
    QString receiver() const override { return "mobile.updateReservationTravelPurpose"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QString pincode;
    QString travelPurpose;
};
