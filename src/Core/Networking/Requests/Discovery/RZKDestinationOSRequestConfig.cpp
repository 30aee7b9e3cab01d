#include "Core/Networking/Requests/Discovery/RZKDestinationOSRequestConfig.h"

RZKDestinationOSRequestConfig::RZKDestinationOSRequestConfig(quint64 bn, const QString &pincode)
    : bn(bn), pincode(pincode)
{
}

const Fields &RZKDestinationOSRequestConfig::fields() const
{
    using Self = RZKDestinationOSRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("location_extra_info", &Self::locationExtraInfo),
        field("nearest_landmark", &Self::nearestLandmark),
        field("galleries", &Self::galleries),
        field("actions", &Self::actions),
        field("info_table", &Self::infoTable),
        field("ot_restaurant_info", &Self::otRestaurantInfo),
        field("latitude", &Self::latitude),
        field("longitude", &Self::longitude),
    });
    return table;
}
