/*
 * Pairs a status and error text with the review details, which may be absent.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONHotelReservationReviewDetails : RZJSONWrapper
{
    QDateTime checkin_epoch;
    QDateTime checkout_epoch;
    QString card_type;
    QDateTime completed;
    QString country_name;
    QString formatted_submission;
    QString guest_countrycode;
    QString guest_name;
    int helpful_vote_count = 0;
    QString hotel_cc1;
    QString hotel_city;
    QString hotel_countrycode;
    QString hotel_name;
    QString hotel_negative;
    QString hotel_positive;
    // A parsed URL, while the two sized variants below remain plain strings and get no URL checks.
    QUrl main_photo;
    QString main_photo_url_max300;
    QString main_photo_url_max500;
    // Raw dictionaries, because the element type has no field table.
    std::vector<QVariantMap> photos;
    QString rating;
    QString review_hash;
    QString status;
    QString title;

    const Fields &fields() const override;
};

// The user's review of one stay.
struct RZJSONHotelReservationReview : RZJSONWrapper
{
    qint64 success = 0;
    QString error;
    std::shared_ptr<const RZJSONHotelReservationReviewDetails> review;

    // Says nothing about review, which can still be null when this is true, so check both.
    bool isSuccess() const { return success > 0; }
    const Fields &fields() const override;
};
