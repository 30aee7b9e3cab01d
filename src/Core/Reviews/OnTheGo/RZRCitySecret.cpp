/*
 * Copies a city secret from the server's response and adds the number of the stay it belongs to;
 * the photo image and the travel time keep their defaults.
 */
#include "Core/Reviews/OnTheGo/RZRCitySecret.h"

#include "Core/DataModel/Responses/Reviews/RZJSONReviewsOnTheGo.h"

RZRCitySecret RZRCitySecret::withJSON(const RZJSONCitySecret &response, const QString &resvanaID)
{
    return {.resvanaID = resvanaID,
            .name = response.name,
            .author = response.b_author,
            .authorInfo = response.b_author_about,
            .tip = response.tip,
            .coordinate = {response.latitude, response.longitude},
            .photoURL = response.city_secret_photo};
}
