/*
 * Supplies the tables for a guest's review and the age group nested in it. The parser picks each
 * conversion from the member's type, so the same kind of information can arrive in different
 * forms: one date member is parsed and another stays text. No field is required, so a sparse
 * response still produces an object.
 */
#include "Core/DataModel/Responses/Reviews/RZJSONDestinationExtendedReview.h"

const Fields &RZJSONDestinationExtendedReviewAgeGroup::fields() const
{
    using Self = RZJSONDestinationExtendedReviewAgeGroup;
    // The order of entries here isn't alphabetical, but the parser depends on all() returning them
    // sorted by key.
    static const Fields table = RZJSONWrapper::fields().with({
        field("b_age_group_descr", &Self::b_age_group_descr),
        field("b_age_group_label", &Self::b_age_group_label),
        field("b_age_group", &Self::b_age_group),
    });
    return table;
}

const Fields &RZJSONDestinationExtendedReview::fields() const
{
    using Self = RZJSONDestinationExtendedReview;
    // The flags default to false and the counts to 0, so a missing key looks the same as a server
    // value of false or 0. Code that must distinguish them needs an optional member, which gets
    // the strict number conversion.
    static const Fields table = RZJSONWrapper::fields().with({
        field("b_timestamp", &Self::b_timestamp),
        field("b_completed_date", &Self::b_completed_date),
        field("b_guest_avatar_url", &Self::b_guest_avatar_url),
        field("b_guest_country_code", &Self::b_guest_country_code),
        field("b_guest_country_name", &Self::b_guest_country_name),
        field("b_guest_is_facebook_user", &Self::b_guest_is_facebook_user),
        field("b_guest_is_lumaro", &Self::b_guest_is_lumaro),
        field("b_guest_name", &Self::b_guest_name),
        field("b_guest_nr_reviews", &Self::b_guest_nr_reviews),
        field("b_guest_user_id", &Self::b_guest_user_id),
        field("b_hotelreservation_id", &Self::b_hotelreservation_id),
        field("b_is_anonymous", &Self::b_is_anonymous),
        field("b_language_code", &Self::b_language_code),
        field("b_los_rating", &Self::b_los_rating),
        field("b_rating", &Self::b_rating),
        field("b_review_score", &Self::b_review_score),
        field("b_review_text", &Self::b_review_text),
        field("b_review_title", &Self::b_review_title),
        field("b_review_type", &Self::b_review_type),
        field("b_total_votes", &Self::b_total_votes),
        field("b_user_age_group", &Self::b_user_age_group),
        field("b_vote", &Self::b_vote),
    });
    return table;
}
