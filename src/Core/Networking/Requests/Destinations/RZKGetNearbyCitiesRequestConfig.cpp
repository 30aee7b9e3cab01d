#include "Core/Networking/Requests/Destinations/RZKGetNearbyCitiesRequestConfig.h"

RZKGetNearbyCitiesRequestConfig::RZKGetNearbyCitiesRequestConfig(float latitude, float longitude)
    : latitude(latitude), longitude(longitude)
{
}

const Fields &RZKGetNearbyCitiesRequestConfig::fields() const
{
    using Self = RZKGetNearbyCitiesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("latitude", &Self::latitude),
        field("longitude", &Self::longitude),
        field("count", &Self::count),
        field("exclude", &Self::exclude),
        field("max_distance", &Self::maxDistance),
        field("min_hotels", &Self::minHotels),
    });
    return table;
}
