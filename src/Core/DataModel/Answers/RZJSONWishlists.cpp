/*
 * Appends the lists to the success answer's fields, so one JSON object fills both.
 */
#include "Core/DataModel/Answers/RZJSONWishlists.h"

const Fields &RZJSONWishlists::fields() const
{
    using Self = RZJSONWishlists;
    static const Fields table(RZJSONSuccess::fields(), {
        field("lists", &Self::lists),
    });
    return table;
}
