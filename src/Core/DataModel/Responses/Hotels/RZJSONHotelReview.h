/*
 * Declares a hotel review as a tree of parsed parts, with the nested types first because the
 * review refers to them. Nested objects are shared and const, so a parsed review can be passed
 * around without copying its parts.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONHotelReviewAuthor : RZJSONWrapper
{
    QString avatar;
    QString city;
    QString countrycode;
    qint64 helpful_vote_count = 0;
    QString name;
    qint64 nr_reviews = 0;
    QString type;

    const Fields &fields() const override;
};

struct RZJSONHotelReviewBadgeData : RZJSONWrapper
{
    QString ufi;
    QString ufi_name;
    QString ufi_photo;

    const Fields &fields() const override;
};

struct RZJSONHotelReviewBadge : RZJSONWrapper
{
    QDateTime awarded_at;
    QString badge;
    /* Null if the badge came without a data dictionary. */
    std::shared_ptr<const RZJSONHotelReviewBadgeData> data;

    const Fields &fields() const override;
};

struct RZJSONHotelReview : RZJSONWrapper
{
    std::shared_ptr<const RZJSONHotelReviewAuthor> author;
    /* Single precision: 8.7 is stored as about 8.6999998, so an exact comparison with the double
       8.7 fails. */
    float average_score = 0;
    QString cons;
    QString countrycode;
    QDateTime date;
    bool good_review = false;
    qint64 helpful_vote_count = 0;
    qint64 hotel_id = 0;
    QString hotelier_response;
    /* Kept as the server's raw number, unlike date above, so it gets no conversion to a QDateTime. */
    qint64 hotelier_response_date = 0;
    bool is_moderated = false;
    bool is_trivial = false;
    QString languagecode;
    QString pros;
    QString review_hash;
    qint64 review_id = 0;
    std::vector<QVariantMap> reviewer_photos;
    QString title;
    QString travel_purpose;
    RZJSONList<RZJSONHotelReviewBadge> user_new_badges;

    const Fields &fields() const override;
};
