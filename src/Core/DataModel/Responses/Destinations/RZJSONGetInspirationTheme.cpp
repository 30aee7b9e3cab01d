#include "Core/DataModel/Responses/Destinations/RZJSONGetInspirationTheme.h"

const Fields &RZJSONGetInspirationTheme::fields() const
{
    using Self = RZJSONGetInspirationTheme;
    static const Fields table = RZJSONWrapper::fields().with({
        field("description", &Self::description),
        field("destination_count", &Self::destination_count),
        field("id", &Self::id).required(),
        field("month", &Self::month),
        field("photo_gradient_color", &Self::photo_gradient_color),
        field("photo_url", &Self::photo_url),
        field("cities", &Self::cities),
    });
    return table;
}
