#include "Core/Networking/Requests/Destinations/RZKGetBiggestCitiesRequestConfig.h"

RZKGetBiggestCitiesRequestConfig::RZKGetBiggestCitiesRequestConfig(const CountryCode &country, const QString &count)
    : country(country), count(count)
{
}

void RZKGetBiggestCitiesRequestConfig::setRegion(const MKCoordinateRegion &region)
{
    const auto &[center, span] = region;
    minLat = float(center.latitude - span.latitudeDelta / 2);
    maxLat = float(center.latitude + span.latitudeDelta / 2);
    minLon = float(center.longitude - span.longitudeDelta / 2);
    maxLon = float(center.longitude + span.longitudeDelta / 2);
}

const Fields &RZKGetBiggestCitiesRequestConfig::fields() const
{
    using Self = RZKGetBiggestCitiesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("country", &Self::country),
        field("count", &Self::count),
        field("min_lat", &Self::minLat),
        field("max_lat", &Self::maxLat),
        field("min_lon", &Self::minLon),
        field("max_lon", &Self::maxLon),
    });
    return table;
}
