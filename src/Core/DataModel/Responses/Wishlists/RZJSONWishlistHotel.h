/*
 * Declares a wishlist entry: a hotel's ID and a note.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONWishlistHotel : RZJSONWrapper
{
    qint64 _id = 0;
    QString wishlist_note;

    const Fields &fields() const override;
};
