#include "Core/Networking/Requests/Guides/RZKGetPublicTransportStationsRequestConfig.h"

const Fields &RZKGetPublicTransportStationsRequestConfig::fields() const
{
    using Self = RZKGetPublicTransportStationsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("ufi", &Self::ufi),
        field("language", &Self::language),
        field("station_type", &Self::stationType),
    });
    return table;
}
