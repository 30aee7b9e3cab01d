#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The places that were saved in the guides of these reservations.
class RZKMyTripGetSavedPOIsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKMyTripGetSavedPOIsRequestConfig(const QStringList &resvanas) : resvanas(resvanas) {}
    QString receiver() const override { return "mobile.myTripGetSavedPOIs"; }
    const Fields &fields() const override;

    QStringList resvanas;
};
