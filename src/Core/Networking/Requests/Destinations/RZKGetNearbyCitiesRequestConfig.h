#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetNearbyCitiesRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetNearbyCitiesRequestConfig(float latitude, float longitude);
    QString receiver() const override { return "mobile.getNearbyCities"; }
    const Fields &fields() const override;

    float latitude = unset;
    float longitude = unset;
    QString count;
    std::vector<qint64> exclude;
    float maxDistance = unset;
    qint64 minHotels = unset;
};
