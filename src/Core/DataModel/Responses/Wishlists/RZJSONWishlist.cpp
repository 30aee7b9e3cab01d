/*
 * Maps the JSON keys of one wishlist: its ID, its name and the hotels on it.
 */
#include "Core/DataModel/Responses/Wishlists/RZJSONWishlist.h"

const Fields &RZJSONWishlist::fields() const
{
    using Self = RZJSONWishlist;
    static const Fields table = RZJSONWrapper::fields().with({
        field("id", &Self::_id),
        field("name", &Self::name),
        field("hotels", &Self::hotels),
    });
    return table;
}
