#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The partner bonus programmes for business trips. Not used yet.
class RZKGetBBReservationRewardsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "resvanas.getBBReservationRewards"; }
    const Fields &fields() const override;

    QString travelPurpose;
};
