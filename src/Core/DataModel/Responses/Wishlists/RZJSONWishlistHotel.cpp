/*
 * Maps the JSON keys of a hotel on a wishlist: its ID and the note.
 */
#include "Core/DataModel/Responses/Wishlists/RZJSONWishlistHotel.h"

const Fields &RZJSONWishlistHotel::fields() const
{
    using Self = RZJSONWishlistHotel;
    static const Fields table = RZJSONWrapper::fields().with({
        field("id", &Self::_id),
        field("wishlist_note", &Self::wishlist_note),
    });
    return table;
}
