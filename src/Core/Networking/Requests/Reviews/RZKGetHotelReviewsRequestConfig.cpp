#include "Core/Networking/Requests/Reviews/RZKGetHotelReviewsRequestConfig.h"

RZKGetHotelReviewsRequestConfig::RZKGetHotelReviewsRequestConfig(const std::vector<qint64> &hotelIds)
    : hotelIds(hotelIds)
{
}

const Fields &RZKGetHotelReviewsRequestConfig::fields() const
{
    using Self = RZKGetHotelReviewsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("hotel_ids", &Self::hotelIds),
        field("bypass_bot_in_dev", &Self::bypassBotInDev),
        field("good_reviews", &Self::goodReviews),
        field("include_avatar", &Self::includeAvatar),
        field("include_guest_age_group", &Self::includeGuestAgeGroup),
        field("include_new_badges", &Self::includeNewBadges),
        field("include_photos", &Self::includePhotos),
        field("mark_good_review", &Self::markGoodReview),
        field("order_reviewer_by", &Self::orderReviewerBy),
        field("positive_review_max_length", &Self::positiveReviewMaxLength),
        field("positive_review_min_length", &Self::positiveReviewMinLength),
        field("review_id_for_apple_map", &Self::reviewIdForAppleMap),
        field("reviewer_type", &Self::reviewerType),
        field("show_author_stats", &Self::showAuthorStats),
        field("show_guest_is_lumaro", &Self::showGuestIsLumaro),
        field("show_guest_nr_reviews", &Self::showGuestNrReviews),
        field("show_hotel_rank_in_the_city", &Self::showHotelRankInTheCity),
        field("show_hotelier_response", &Self::showHotelierResponse),
        field("show_mobile_indicator", &Self::showMobileIndicator),
        field("show_review_id", &Self::showReviewId),
        field("show_review_travel_purpose", &Self::showReviewTravelPurpose),
        field("show_title", &Self::showTitle),
        field("travel_purpose", &Self::travelPurpose),
    });
    return table;
}
