/*
 * Supplies the field tables that let the generic parser fill a review, its author and its badges.
 * Parsing starts at the review's table and descends into the author object and the badge list,
 * where each badge may hold a further data object. Nothing here is required, so any dictionary
 * parses, even an empty one, and callers must expect defaults and null pointers.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONHotelReview.h"

const Fields &RZJSONHotelReviewAuthor::fields() const
{
    using Self = RZJSONHotelReviewAuthor;
    // Built on the first call and then shared by all instances. The qualified
    // RZJSONWrapper::fields() bypasses virtual dispatch; a plain fields() would re-enter this
    // function while its static is still being initialised.
    static const Fields table = RZJSONWrapper::fields().with({
        field("avatar", &Self::avatar),
        field("city", &Self::city),
        field("countrycode", &Self::countrycode),
        field("helpful_vote_count", &Self::helpful_vote_count),
        field("name", &Self::name),
        field("nr_reviews", &Self::nr_reviews),
        field("type", &Self::type),
    });
    return table;
}

const Fields &RZJSONHotelReviewBadgeData::fields() const
{
    using Self = RZJSONHotelReviewBadgeData;
    static const Fields table = RZJSONWrapper::fields().with({
        field("ufi", &Self::ufi),
        field("ufi_name", &Self::ufi_name),
        field("ufi_photo", &Self::ufi_photo),
    });
    return table;
}

const Fields &RZJSONHotelReviewBadge::fields() const
{
    using Self = RZJSONHotelReviewBadge;
    // The badge's data is parsed through its own table, and a value that isn't a dictionary leaves
    // the pointer null without rejecting the badge.
    static const Fields table = RZJSONWrapper::fields().with({
        field("awarded_at", &Self::awarded_at),
        field("badge", &Self::badge),
        field("data", &Self::data),
    });
    return table;
}

const Fields &RZJSONHotelReview::fields() const
{
    using Self = RZJSONHotelReview;
    // A string given here is also the key that asDictionary() writes, so changing one affects
    // dictionaries that were saved earlier.
    static const Fields table = RZJSONWrapper::fields().with({
        field("author", &Self::author),
        field("average_score", &Self::average_score),
        field("cons", &Self::cons),
        field("countrycode", &Self::countrycode),
        field("date", &Self::date),
        field("good_review", &Self::good_review),
        field("helpful_vote_count", &Self::helpful_vote_count),
        field("hotel_id", &Self::hotel_id),
        field("hotelier_response", &Self::hotelier_response),
        field("hotelier_response_date", &Self::hotelier_response_date),
        field("is_moderated", &Self::is_moderated),
        field("is_trivial", &Self::is_trivial),
        field("languagecode", &Self::languagecode),
        field("pros", &Self::pros),
        field("review_hash", &Self::review_hash),
        field("review_id", &Self::review_id),
        field("reviewer_photos", &Self::reviewer_photos),
        field("title", &Self::title),
        field("travel_purpose", &Self::travel_purpose),
        field("user_new_badges", &Self::user_new_badges),
    });
    return table;
}
