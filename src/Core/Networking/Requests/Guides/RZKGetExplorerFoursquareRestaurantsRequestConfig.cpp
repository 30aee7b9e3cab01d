#include "Core/Networking/Requests/Guides/RZKGetExplorerFoursquareRestaurantsRequestConfig.h"

RZKGetExplorerFoursquareRestaurantsRequestConfig::RZKGetExplorerFoursquareRestaurantsRequestConfig(qint64 ufi)
    : ufi(ufi)
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKGetExplorerFoursquareRestaurantsRequestConfig::fields() const
{
    using Self = RZKGetExplorerFoursquareRestaurantsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("ufi", &Self::ufi),
        field("full_restaurant_list", &Self::fullRestaurantList),
        field("sort_latitude", &Self::sortLatitude),
        field("sort_longitude", &Self::sortLongitude),
        field("token", &Self::token).secret(),
    });
    return table;
}
