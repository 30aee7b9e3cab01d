#include "Core/Networking/Requests/Reviews/RZKGetHotelReservationReviewRequestConfig.h"

const Fields &RZKGetHotelReservationReviewRequestConfig::fields() const
{
    using Self = RZKGetHotelReservationReviewRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("hotelreservation_id", &Self::hotelreservationId),
        field("include_hotel_info", &Self::includeHotelInfo),
        field("review_invitation_id", &Self::reviewInvitationId),
    });
    return table;
}
