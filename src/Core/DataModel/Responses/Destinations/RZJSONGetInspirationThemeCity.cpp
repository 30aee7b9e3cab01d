#include "Core/DataModel/Responses/Destinations/RZJSONGetInspirationThemeCity.h"

const Fields &RZJSONGetInspirationThemeCity::fields() const
{
    using Self = RZJSONGetInspirationThemeCity;
    static const Fields table = RZJSONWrapper::fields().with({
        field("name", &Self::name).required(),
        field("ufi", &Self::ufi).required(),
    });
    return table;
}
