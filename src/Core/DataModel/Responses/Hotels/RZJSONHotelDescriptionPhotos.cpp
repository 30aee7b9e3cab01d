/*
 * Binds the photo data of a hotel description to its JSON keys; a key absent from the response
 * leaves its member at the default.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONHotelDescriptionPhotos.h"

const Fields &RZJSONHotelDescriptionPhotos::fields() const
{
    using Self = RZJSONHotelDescriptionPhotos;
    static const Fields table = RZJSONWrapper::fields().with({
        field("data", &Self::data),
        field("url_prefix", &Self::url_prefix),
        field("data_key", &Self::data_key),
        field("data_columns", &Self::data_columns),
    });
    return table;
}
