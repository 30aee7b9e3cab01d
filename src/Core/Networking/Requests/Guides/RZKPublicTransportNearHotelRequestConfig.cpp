#include "Core/Networking/Requests/Guides/RZKPublicTransportNearHotelRequestConfig.h"

const Fields &RZKPublicTransportNearHotelRequestConfig::fields() const
{
    using Self = RZKPublicTransportNearHotelRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hotel_ids", &Self::hotelIds),
        field("add_landmarks_if_empty", &Self::addLandmarksIfEmpty),
        field("radius", &Self::radius),
        field("show_tooltip", &Self::showTooltip),
        field("station_types", &Self::stationTypes),
    });
    return table;
}
