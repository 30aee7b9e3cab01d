#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// All reviews that the user wrote or is invited to write.
class RZKGetUserReviewsRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getUserReviews"; }
};
