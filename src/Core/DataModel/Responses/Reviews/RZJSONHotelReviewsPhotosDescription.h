/*
 * Declares the photo sizes and the review they belong to.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONHotelReviewsPhotos : RZJSONWrapper
{
    QString max300;
    QString max600;
    QString max1280x900;
    QString square60;
    QString square90;
    QString square150;
    QString square200;
    qint64 photo_id = 0;

    const Fields &fields() const override;
};

// The photos of one review.
struct RZJSONHotelReviewsPhotosDescription : RZJSONWrapper
{
    // Text here but a qint64 in RZJSONHotelReview, so convert before matching the two.
    QString hotel_id;
    QString guest_name;
    QString guest_countrycode;
    QString review_avatar_url;
    // A plain number, so no date conversion is applied.
    quint64 review_completed_epoch = 0;
    bool anonymous = false;
    RZJSONList<RZJSONHotelReviewsPhotos> photo;

    const Fields &fields() const override;
};
