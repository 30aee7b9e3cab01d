#pragma once

#include "Core/DataModel/Responses/Hotels/RZJSONHotelReview.h"

// One page of a property's reviews.
struct RZJSONHotelReviews : RZJSONWrapper
{
    int count = 0;
    RZJSONList<RZJSONHotelReview> result;

    const Fields &fields() const override;
};
