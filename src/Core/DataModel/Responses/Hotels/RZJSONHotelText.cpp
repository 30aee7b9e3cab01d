/*
 * Gives the parser the tables for a hotel's important information and its list of policies, each
 * with its own title, content and items.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONHotelText.h"

const Fields &RZJSONHotelTextPolicy::fields() const
{
    using Self = RZJSONHotelTextPolicy;
    // The key "class" is a C++ keyword, so its member needs a different name.
    static const Fields table = RZJSONWrapper::fields().with({
        field("class", &Self::_class),
        field("content", &Self::content),
        field("title", &Self::title),
        field("items", &Self::items),
    });
    return table;
}

const Fields &RZJSONHotelText::fields() const
{
    using Self = RZJSONHotelText;
    static const Fields table = RZJSONWrapper::fields().with({
        field("important_information", &Self::important_information),
        field("policies", &Self::policies),
    });
    return table;
}
