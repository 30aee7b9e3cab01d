#include "Core/Networking/Requests/Discovery/RZKGetInspirationRequestConfig.h"

const Fields &RZKGetInspirationRequestConfig::fields() const
{
    using Self = RZKGetInspirationRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("include_cities", &Self::includeCities),
        field("include_best_this_month", &Self::includeBestThisMonth),
    });
    return table;
}
