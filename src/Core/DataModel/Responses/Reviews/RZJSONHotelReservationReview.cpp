/*
 * Supplies the tables for the response about a stay's review: an outer part with the status and
 * error, and the nested review details. The outer object parses even when the review is missing,
 * which lets callers read the error.
 */
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReservationReview.h"

const Fields &RZJSONHotelReservationReviewDetails::fields() const
{
    using Self = RZJSONHotelReservationReviewDetails;
    // The two epoch keys and "completed" fill QDateTime members, so a numeric value is taken as
    // Unix seconds: 86400 becomes 2 January 1970, 00:00 UTC.
    static const Fields table = RZJSONWrapper::fields().with({
        field("checkin_epoch", &Self::checkin_epoch),
        field("checkout_epoch", &Self::checkout_epoch),
        field("card_type", &Self::card_type),
        field("completed", &Self::completed),
        field("country_name", &Self::country_name),
        field("formatted_submission", &Self::formatted_submission),
        field("guest_countrycode", &Self::guest_countrycode),
        field("guest_name", &Self::guest_name),
        field("helpful_vote_count", &Self::helpful_vote_count),
        field("hotel_cc1", &Self::hotel_cc1),
        field("hotel_city", &Self::hotel_city),
        field("hotel_countrycode", &Self::hotel_countrycode),
        field("hotel_name", &Self::hotel_name),
        field("hotel_negative", &Self::hotel_negative),
        field("hotel_positive", &Self::hotel_positive),
        field("main_photo", &Self::main_photo),
        field("main_photo_url_max300", &Self::main_photo_url_max300),
        field("main_photo_url_max500", &Self::main_photo_url_max500),
        field("photos", &Self::photos),
        field("rating", &Self::rating),
        field("review_hash", &Self::review_hash),
        field("status", &Self::status),
        field("title", &Self::title),
    });
    return table;
}

const Fields &RZJSONHotelReservationReview::fields() const
{
    using Self = RZJSONHotelReservationReview;
    // "success" isn't marked as required, so a response without it still parses and counts as
    // unsuccessful through its default of 0.
    static const Fields table = RZJSONWrapper::fields().with({
        field("success", &Self::success),
        field("error", &Self::error),
        field("review", &Self::review),
    });
    return table;
}
