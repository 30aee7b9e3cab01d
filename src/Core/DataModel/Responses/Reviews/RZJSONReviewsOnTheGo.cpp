/*
 * Supplies the tables for the reply to a rating: a message and a list of city secrets, each parsed
 * through its own table.
 */
#include "Core/DataModel/Responses/Reviews/RZJSONReviewsOnTheGo.h"

const Fields &RZJSONCitySecret::fields() const
{
    using Self = RZJSONCitySecret;
    // Missing coordinates leave 0 and 0, which is also a real position, so they can't signal
    // absence.
    static const Fields table = RZJSONWrapper::fields().with({
        field("id", &Self::id),
        field("b_author", &Self::b_author),
        field("b_author_about", &Self::b_author_about),
        field("b_photos", &Self::b_photos),
        field("city_secret_photo", &Self::city_secret_photo),
        field("latitude", &Self::latitude),
        field("longitude", &Self::longitude),
        field("name", &Self::name),
        field("tip", &Self::tip),
    });
    return table;
}

const Fields &RZJSONReviewsOnTheGo::fields() const
{
    using Self = RZJSONReviewsOnTheGo;
    static const Fields table = RZJSONWrapper::fields().with({
        field("city_secrets", &Self::city_secrets),
        field("message", &Self::message),
    });
    return table;
}
