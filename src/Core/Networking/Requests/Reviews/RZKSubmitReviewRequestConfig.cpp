#include "Core/Networking/Requests/Reviews/RZKSubmitReviewRequestConfig.h"

RZKSubmitReviewRequestConfig::RZKSubmitReviewRequestConfig(const QString &reviewInvitationId,
                                                           const QString &stayCustomerType, const QString &stayPurpose)
    : reviewInvitationId(reviewInvitationId), stayCustomerType(stayCustomerType), stayPurpose(stayPurpose)
{
}

const Fields &RZKSubmitReviewRequestConfig::fields() const
{
    using Self = RZKSubmitReviewRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("review_invitation_id", &Self::reviewInvitationId),
        field("stay_customer_type", &Self::stayCustomerType),
        field("stay_purpose", &Self::stayPurpose),
        field("anonymous", &Self::anonymous),
        field("custom_name", &Self::customName),
        field("hotel_clean", &Self::hotelClean),
        field("hotel_comfort", &Self::hotelComfort),
        field("hotel_location", &Self::hotelLocation),
        field("hotel_negative", &Self::hotelNegative),
        field("hotel_positive", &Self::hotelPositive),
        field("hotel_services", &Self::hotelServices),
        field("hotel_staff", &Self::hotelStaff),
        field("hotel_value", &Self::hotelValue),
        field("title", &Self::title),
    });
    return table;
}
