#include "Core/Networking/Requests/Property/RZKGetNearbyLandmarksRequestConfig.h"

RZKGetNearbyLandmarksRequestConfig::RZKGetNearbyLandmarksRequestConfig(float latitude, float longitude, float radius)
    : latitude(latitude), longitude(longitude), radius(radius)
{
}

const Fields &RZKGetNearbyLandmarksRequestConfig::fields() const
{
    using Self = RZKGetNearbyLandmarksRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("latitude", &Self::latitude),
        field("longitude", &Self::longitude),
        field("radius", &Self::radius),
        field("group_ids", &Self::groupIDs),
    });
    return table;
}
