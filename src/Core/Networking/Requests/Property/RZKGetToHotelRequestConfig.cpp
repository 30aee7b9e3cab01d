#include "Core/Networking/Requests/Property/RZKGetToHotelRequestConfig.h"

RZKGetToHotelRequestConfig::RZKGetToHotelRequestConfig(qint64 hotelId) : hotelId(hotelId) {}

const Fields &RZKGetToHotelRequestConfig::fields() const
{
    using Self = RZKGetToHotelRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hotel_id", &Self::hotelId),
        field("uber", &Self::uber),
    });
    return table;
}
