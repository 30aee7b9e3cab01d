#include "Core/Networking/Requests/Reviews/RZKGetHotelReviewsPhotosRequestConfig.h"

const Fields &RZKGetHotelReviewsPhotosRequestConfig::fields() const
{
    using Self = RZKGetHotelReviewsPhotosRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("hotel_id", &Self::hotelId),
    });
    return table;
}
