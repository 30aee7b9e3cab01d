/*
 * Supplies the tables for a user's review and its agreement votes. Unlike most response types
 * here, the review gives many members names that differ from the server's keys, so the table is
 * the one place that links them. asDictionary() writes the keys, not the member names, so its
 * output can be parsed again.
 */
#include "Core/DataModel/Responses/Reviews/RZJSONUserReview.h"

const Fields &RZJSONUserReviewReviewerAgreeVotes::fields() const
{
    using Self = RZJSONUserReviewReviewerAgreeVotes;
    static const Fields table = RZJSONWrapper::fields().with({
        field("agree_percent", &Self::agree_percent),
        field("agree_percent_raw", &Self::agree_percent_raw),
        field("negative", &Self::negative),
        field("positive", &Self::positive),
        field("total_votes", &Self::total_votes),
    });
    return table;
}

const Fields &RZJSONUserReview::fields() const
{
    using Self = RZJSONUserReview;
    // Renaming a member is harmless as long as its entry follows, but changing a string cuts the
    // member off from the server's data without an error, because no field is required.
    static const Fields table = RZJSONWrapper::fields().with({
        field("hotelreservation_id", &Self::resvanaID),
        field("review_invitation_id", &Self::invitationID),
        field("hotel_id", &Self::hotelID),
        field("hotel_countrycode", &Self::hotelCountryCode),
        field("completed_date", &Self::submissionDateString),
        field("title", &Self::title),
        field("hotel_positive", &Self::positiveBody),
        field("hotel_negative", &Self::negativeBody),
        field("guest_name", &Self::guestName),
        field("guest_countrycode", &Self::guestCountryCode),
        field("status", &Self::status),
        field("rating", &Self::rating),
        field("review_score_word", &Self::scoreWord),
        field("review_url", &Self::reviewURL),
        field("main_photo", &Self::hotelThumbnailURL),
        field("checkin_epoch", &Self::checkinDate),
        field("checkout_epoch", &Self::checkoutDate),
        field("hotelier_response", &Self::propertyResponse),
        field("hotelier_response_at", &Self::propertyResponseDate),
        field("helpful_vote_count", &Self::helpfulVoteCount),
        field("card_type", &Self::cardType),
        field("hotel_name", &Self::hotelName),
        field("hotel_city", &Self::hotelCity),
        field("photos", &Self::photos),
        field("reviewer_agree_votes", &Self::reviewer_agree_votes),
    });
    return table;
}
