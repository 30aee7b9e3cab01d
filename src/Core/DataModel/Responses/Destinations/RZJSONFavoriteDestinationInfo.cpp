#include "Core/DataModel/Responses/Destinations/RZJSONFavoriteDestinationInfo.h"

const Fields &RZJSONFavoriteDestinationInfo::fields() const
{
    using Self = RZJSONFavoriteDestinationInfo;
    static const Fields table = RZJSONWrapper::fields().with({
        field("object_id", &Self::object_id).required(),
        field("object_type", &Self::object_type).required(),
        field("name", &Self::name),
        field("location", &Self::location),
        field("last_been_there", &Self::last_been_there),
        field("url_image", &Self::url_image),
    });
    return table;
}
