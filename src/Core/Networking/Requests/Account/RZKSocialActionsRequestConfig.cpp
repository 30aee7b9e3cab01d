#include "Core/Networking/Requests/Account/RZKSocialActionsRequestConfig.h"

RZKSocialActionsRequestConfig::RZKSocialActionsRequestConfig(qint64 hotelId) : hotelId(hotelId) {}

const Fields &RZKSocialActionsRequestConfig::fields() const
{
    using Self = RZKSocialActionsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hotel_id", &Self::hotelId),
        field("review", &Self::review),
        field("social_checkin", &Self::socialCheckin),
        field("text", &Self::text),
        field("rating", &Self::rating),
    });
    return table;
}
