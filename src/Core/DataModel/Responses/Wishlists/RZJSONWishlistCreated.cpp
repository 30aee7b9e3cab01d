/*
 * Maps the ID and name of a created wishlist.
 */
#include "Core/DataModel/Responses/Wishlists/RZJSONWishlistCreated.h"

const Fields &RZJSONWishlistCreated::fields() const
{
    using Self = RZJSONWishlistCreated;
    // Extends the table of RZJSONSuccess, the direct base, so its entries are kept.
    static const Fields table = RZJSONSuccess::fields().with({
        field("id", &Self::_id),
        field("name", &Self::name),
    });
    return table;
}
