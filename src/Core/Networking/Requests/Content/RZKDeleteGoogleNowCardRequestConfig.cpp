#include "Core/Networking/Requests/Content/RZKDeleteGoogleNowCardRequestConfig.h"

RZKDeleteGoogleNowCardRequestConfig::RZKDeleteGoogleNowCardRequestConfig(qint64 hotelId) : hotelId(hotelId) {}

const Fields &RZKDeleteGoogleNowCardRequestConfig::fields() const
{
    using Self = RZKDeleteGoogleNowCardRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hotel_id", &Self::hotelId),
    });
    return table;
}
