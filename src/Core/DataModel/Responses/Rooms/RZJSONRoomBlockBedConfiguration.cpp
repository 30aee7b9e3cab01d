/*
 * Maps the JSON keys of a block's bed configurations, where each configuration lists bed types and
 * each bed type has a count and descriptions.
 */
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockBedConfiguration.h"

const Fields &RZJSONRoomBlockBedType::fields() const
{
    using Self = RZJSONRoomBlockBedType;
    // Name, count and description are marked as required; the imperial and localized descriptions
    // are not. The key description is stored in _description.
    static const Fields table = RZJSONWrapper::fields().with({
        field("description", &Self::_description).required(),
        field("count", &Self::count).required(),
        field("description_imperial", &Self::description_imperial),
        field("description_localized", &Self::description_localized),
        field("name", &Self::name).required(),
    });
    return table;
}

const Fields &RZJSONRoomBlockBedConfiguration::fields() const
{
    using Self = RZJSONRoomBlockBedConfiguration;
    static const Fields table = RZJSONWrapper::fields().with({
        field("bed_types", &Self::bed_types).required(),
    });
    return table;
}
