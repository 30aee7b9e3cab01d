#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"
#include "Core/Support/CountryCode.h"
#include "Platform/Maps/MapGeometry.h"

class RZKGetBiggestCitiesRequestConfig : public RZKRequestConfig2
{
public:
    RZKGetBiggestCitiesRequestConfig(const CountryCode &country, const QString &count);
    void setRegion(const MKCoordinateRegion &region);
    QString receiver() const override { return "mobile.getBiggestCities"; }
    const Fields &fields() const override;

    CountryCode country;
    QString count;
    float minLat = unset;
    float maxLat = unset;
    float minLon = unset;
    float maxLon = unset;
};
