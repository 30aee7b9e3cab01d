#pragma once

#include <QtGlobal>

// The review up to which a list of reviews is opened.
struct HotelReviewSelection
{
    enum class Kind { None, ReviewID, Position, BusinessTravellers };

    Kind kind = Kind::None;
    qint64 value = 0; // the ID, or the position from 0

    friend bool operator==(const HotelReviewSelection &, const HotelReviewSelection &) = default;
};
