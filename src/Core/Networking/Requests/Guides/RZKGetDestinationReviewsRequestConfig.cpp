#include "Core/Networking/Requests/Guides/RZKGetDestinationReviewsRequestConfig.h"

RZKGetDestinationReviewsRequestConfig::RZKGetDestinationReviewsRequestConfig(const std::vector<qint64> &ufi) : ufi(ufi)
{
}

const Fields &RZKGetDestinationReviewsRequestConfig::fields() const
{
    using Self = RZKGetDestinationReviewsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("ufi", &Self::ufi),
        field("attraction_id", &Self::attractionId),
        field("how_many", &Self::howMany),
        field("min_len", &Self::minLen),
        field("max_len", &Self::maxLen),
        field("list_attractions", &Self::listAttractions),
        field("review_language", &Self::reviewLanguage),
    });
    return table;
}
