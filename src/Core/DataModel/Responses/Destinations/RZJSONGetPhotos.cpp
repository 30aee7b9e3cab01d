#include "Core/DataModel/Responses/Destinations/RZJSONGetPhotos.h"

const Fields &RZJSONGetPhotos::fields() const
{
    using Self = RZJSONGetPhotos;
    static const Fields table = RZJSONWrapper::fields().with({
        field("id", &Self::_id),
        field("type", &Self::type),
        field("images", &Self::images),
    });
    return table;
}
