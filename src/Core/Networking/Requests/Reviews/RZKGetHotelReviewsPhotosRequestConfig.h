#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"

// The photos that reviewers uploaded.
class RZKGetHotelReviewsPhotosRequestConfig : public RZKRequestConfig1
{
public:
    QString receiver() const override { return "mobile.getHotelReviewsPhotos"; }
    const Fields &fields() const override;

    qint64 hotelId = unset;
};
