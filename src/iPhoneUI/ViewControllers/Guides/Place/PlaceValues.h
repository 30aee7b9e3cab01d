/*
 * Turns a place into a flat map of named values, with its coordinate split into two numbers.
 * Layouts find values by these keys, so renaming one breaks their bindings.
 */
#pragma once

#include "Core/Guides/Places/RZGuideLocation.h"

// What server-driven layouts may read of a place, as "location".
inline QVariantMap placeValues(const RZGuideLocation &place)
{
    return {{"locationName", place.locationName},
            {"locationType", place.locationType},
            {"address", place.address},
            {"phoneString", place.phoneString},
            {"linkURLString", place.linkURLString},
            {"openingHoursString", place.openingHoursString},
            {"latitude", place.location.latitude},
            {"longitude", place.location.longitude}};
}
