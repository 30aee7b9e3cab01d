/*
 * Declares a wishlist with its name and hotels.
 */
#pragma once

#include "Core/DataModel/Responses/Wishlists/RZJSONWishlistHotel.h"

struct RZJSONWishlist : RZJSONWrapper
{
    /* Empty until an ID is set, which keeps a missing ID apart from 0. */
    std::optional<qint64> _id;
    QString name;
    RZJSONList<RZJSONWishlistHotel> hotels;

    const Fields &fields() const override;
};
