/*
 * Maps the JSON keys of a room block's texts: the room description, a list of facility names, and
 * lists of add-ons and policies with their own tables.
 */
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockText.h"

const Fields &RZJSONRoomBlockTextAddon::fields() const
{
    using Self = RZJSONRoomBlockTextAddon;
    // The key class is a C++ keyword and can't name a member, hence _class.
    static const Fields table = RZJSONWrapper::fields().with({
        field("class", &Self::_class),
        field("content", &Self::content),
    });
    return table;
}

const Fields &RZJSONRoomBlockPolicy::fields() const
{
    using Self = RZJSONRoomBlockPolicy;
    static const Fields table = RZJSONWrapper::fields().with({
        field("class", &Self::_class),
        field("content", &Self::content),
        field("mealplan_vector", &Self::mealplan_vector),
        field("title", &Self::title),
    });
    return table;
}

const Fields &RZJSONRoomBlockText::fields() const
{
    using Self = RZJSONRoomBlockText;
    // The facilities are plain strings, so they need no table of their own, unlike the add-ons and
    // policies.
    static const Fields table = RZJSONWrapper::fields().with({
        field("addons", &Self::addons),
        field("facilities", &Self::facilities),
        field("policies", &Self::policies),
        field("room_desc", &Self::room_desc),
    });
    return table;
}
