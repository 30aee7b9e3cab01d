/*
 * Adds a list of wishlists to a success answer, read through its fields() override.
 */
#pragma once

#include "Core/DataModel/Answers/RZJSONSuccess.h"
#include "Core/DataModel/Answers/Wishlists/RZJSONWishlist.h"

struct RZJSONWishlists : RZJSONSuccess
{
    RZJSONList<RZJSONWishlist> lists;

    const Fields &fields() const override;
};
