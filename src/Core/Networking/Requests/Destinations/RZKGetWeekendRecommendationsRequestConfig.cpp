#include "Core/Networking/Requests/Destinations/RZKGetWeekendRecommendationsRequestConfig.h"

const Fields &RZKGetWeekendRecommendationsRequestConfig::fields() const
{
    using Self = RZKGetWeekendRecommendationsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("endorsement_limit", &Self::endorsementLimit),
        field("ip", &Self::ip),
        field("limit", &Self::limit),
        field("with_savings", &Self::withSavings),
    });
    return table;
}
