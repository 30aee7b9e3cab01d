#pragma once

#include "Core/DataModel/Reviews/HotelReviewSelection.h"

// What a property's page opens once it has appeared, because a link asked for it.
struct HotelFollowUp
{
    enum class Kind { None, Photos, Reviews, PostPicture, WriteReview, CheckIn };

    Kind kind = Kind::None;
    HotelReviewSelection reviews = {};

    friend bool operator==(const HotelFollowUp &, const HotelFollowUp &) = default;
};
