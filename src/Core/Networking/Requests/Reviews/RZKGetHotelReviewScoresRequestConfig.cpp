#include "Core/Networking/Requests/Reviews/RZKGetHotelReviewScoresRequestConfig.h"

RZKGetHotelReviewScoresRequestConfig::RZKGetHotelReviewScoresRequestConfig(const std::vector<qint64> &hotelIds)
    : hotelIds(hotelIds)
{
}

const Fields &RZKGetHotelReviewScoresRequestConfig::fields() const
{
    using Self = RZKGetHotelReviewScoresRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hotel_ids", &Self::hotelIds),
        field("customer_type", &Self::customerType),
    });
    return table;
}
