/*
 * Declares the review and its age group as typed members named after the server's keys.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONDestinationExtendedReviewAgeGroup : RZJSONWrapper
{
    QString b_age_group_descr;
    QString b_age_group_label;
    QString b_age_group;

    const Fields &fields() const override;
};

// A traveller's tip for a place in a guide.
struct RZJSONDestinationExtendedReview : RZJSONWrapper
{
    // Parsed as a date, so a number is read as Unix seconds in UTC.
    QDateTime b_timestamp;
    // Stays the server's text; nothing checks that it is a date.
    QString b_completed_date;
    QUrl b_guest_avatar_url;
    QString b_guest_country_code;
    QString b_guest_country_name;
    bool b_guest_is_facebook_user = false;
    bool b_guest_is_lumaro = false;
    QString b_guest_name;
    int b_guest_nr_reviews = 0;
    qint64 b_guest_user_id = 0;
    QString b_hotelreservation_id;
    bool b_is_anonymous = false;
    QString b_language_code;
    int b_los_rating = 0;
    int b_rating = 0;
    // Text, unlike the integer b_rating, so convert it before comparing the two.
    QString b_review_score;
    QString b_review_text;
    QString b_review_title;
    int b_review_type = 0;
    int b_total_votes = 0;
    // Null when the response has no age group dictionary.
    std::shared_ptr<const RZJSONDestinationExtendedReviewAgeGroup> b_user_age_group;
    QString b_vote;

    const Fields &fields() const override;
};
