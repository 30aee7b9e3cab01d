#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

class RZKGetNearbyLandmarksRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetNearbyLandmarksRequestConfig(float latitude, float longitude, float radius);

    QString receiver() const override { return "mobile.getNearbyLandmarks"; }
    const Fields &fields() const override;

    float latitude = unset;
    float longitude = unset;
    float radius = unset; // in kilometres
    std::vector<qint64> groupIDs;
};
