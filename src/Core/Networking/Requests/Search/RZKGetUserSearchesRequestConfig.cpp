/*
 * Pairs the four options for fetching the account's searches with their argument names, in one
 * shared table that extends the base class's entries.
 */
#include "Core/Networking/Requests/Search/RZKGetUserSearchesRequestConfig.h"

const Fields &RZKGetUserSearchesRequestConfig::fields() const
{
    using Self = RZKGetUserSearchesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("use_epoch", &Self::useEpoch),
        field("extra_info", &Self::extraInfo),
        field("use_group_search", &Self::useGroupSearch),
        field("include_travel_purpose", &Self::includeTravelPurpose),
    });
    return table;
}
