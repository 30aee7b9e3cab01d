#include "Core/Networking/Requests/Discovery/RZKCityDescriptionRequestConfig.h"

RZKCityDescriptionRequestConfig::RZKCityDescriptionRequestConfig(qint64 ufi) : ufi(ufi) {}

const Fields &RZKCityDescriptionRequestConfig::fields() const
{
    using Self = RZKCityDescriptionRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("ufi", &Self::ufi),
        field("theme_id", &Self::themeId),
        field("include_dest_info", &Self::includeDestInfo),
        field("show_reviews", &Self::showReviews),
        field("show_reviews_count", &Self::showReviewsCount),
        field("show_top_attractions", &Self::showTopAttractions),
        field("show_top_attractions_count", &Self::showTopAttractionsCount),
        field("next", &Self::next),
    });
    return table;
}
