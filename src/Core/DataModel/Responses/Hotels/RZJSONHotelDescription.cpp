/*
 * Maps the server's names for a hotel description onto members through one field table, which both
 * parsing and asDictionary() walk.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONHotelDescription.h"

const Fields &RZJSONHotelDescription::fields() const
{
    using Self = RZJSONHotelDescription;
    static const Fields table = RZJSONWrapper::fields().with({
        field("description", &Self::_description),
        field("b_description", &Self::b_description),
        field("descriptiontype_id", &Self::descriptiontype_id),
        field("hotel_id", &Self::hotel_id),
        field("languagecode", &Self::languagecode),
    });
    return table;
}
