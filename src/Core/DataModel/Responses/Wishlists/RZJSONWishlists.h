/*
 * Declares the response that holds a list of wishlists on top of the success data.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONSuccess.h"
#include "Core/DataModel/Responses/Wishlists/RZJSONWishlist.h"

struct RZJSONWishlists : RZJSONSuccess
{
    RZJSONList<RZJSONWishlist> lists;

    const Fields &fields() const override;
};
