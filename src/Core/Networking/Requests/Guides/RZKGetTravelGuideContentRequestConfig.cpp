#include "Core/Networking/Requests/Guides/RZKGetTravelGuideContentRequestConfig.h"

RZKGetTravelGuideContentRequestConfig::RZKGetTravelGuideContentRequestConfig(const QString &language, qint64 ufi)
    : language(language), ufi(ufi)
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKGetTravelGuideContentRequestConfig::fields() const
{
    using Self = RZKGetTravelGuideContentRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("language", &Self::language),
        field("ufi", &Self::ufi),
        field("full_restaurant_list", &Self::fullRestaurantList),
        field("include_city_secrets_photos", &Self::includeCitySecretsPhotos),
        field("map_version", &Self::mapVersion),
        field("shopping_areas", &Self::shoppingAreas),
    });
    return table;
}
