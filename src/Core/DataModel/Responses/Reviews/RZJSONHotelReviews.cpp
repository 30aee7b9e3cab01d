/*
 * Binds a page of reviews to its keys; entries in "result" are parsed by RZJSONHotelReview's
 * table.
 */
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReviews.h"

const Fields &RZJSONHotelReviews::fields() const
{
    using Self = RZJSONHotelReviews;
    static const Fields table = RZJSONWrapper::fields().with({
        field("count", &Self::count),
        field("result", &Self::result),
    });
    return table;
}
