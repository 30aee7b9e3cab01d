#include "Core/Networking/Requests/Reviews/RZKUserFeedbackToHotelRequestConfig.h"

const Fields &RZKUserFeedbackToHotelRequestConfig::fields() const
{
    using Self = RZKUserFeedbackToHotelRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("feedback", &Self::feedback),
    });
    return table;
}
