/*
 * Pairs the wishlist action and its possible arguments with their names, on top of the base
 * class's entries. The table is the same for any action.
 */
#include "Core/Networking/Requests/Wishlists/RZKWishlistRequestConfig.h"

const Fields &RZKWishlistRequestConfig::fields() const
{
    using Self = RZKWishlistRequestConfig;
    // Built on the first call and then kept. The entries point at members, so one table fits each
    // instance.
    static const Fields table = RZKRequestConfig2::fields().with({
        field("wishlist_action", &Self::wishlistAction),
        field("desc", &Self::desc),
        field("hotel_id", &Self::hotelId),
        field("hotel_ids", &Self::hotelIds),
        field("list_id", &Self::listId),
        field("list_ids", &Self::listIds),
        field("logged_out_hotel_ids", &Self::loggedOutHotelIds),
        field("name", &Self::name),
        field("new_desc", &Self::newDesc),
        field("new_name", &Self::newName),
        field("new_priv", &Self::newPriv),
        field("new_states", &Self::newStates),
        field("note", &Self::note),
        field("privacy", &Self::privacy),
        field("with_hotels", &Self::withHotels),
    });
    return table;
}
