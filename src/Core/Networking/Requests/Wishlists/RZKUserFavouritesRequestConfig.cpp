/*
 * Pairs the action and its arguments with their names. One table, built on first use, serves
 * whatever action a request was made with.
 */
#include "Core/Networking/Requests/Wishlists/RZKUserFavouritesRequestConfig.h"

const Fields &RZKUserFavouritesRequestConfig::fields() const
{
    using Self = RZKUserFavouritesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("action", &Self::action),
        field("detail_level", &Self::detailLevel),
        field("last_been_there", &Self::lastBeenThere),
        field("object_id", &Self::objectId),
        field("object_type", &Self::objectType),
    });
    return table;
}
