/*
 * Maps the key lists of a success response to the wishlists it carries.
 */
#include "Core/DataModel/Responses/Wishlists/RZJSONWishlists.h"

const Fields &RZJSONWishlists::fields() const
{
    using Self = RZJSONWishlists;
    static const Fields table = RZJSONSuccess::fields().with({
        field("lists", &Self::lists),
    });
    return table;
}
