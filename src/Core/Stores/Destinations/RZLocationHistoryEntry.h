#pragma once

#include "Core/DataModel/Locations/Location.h"

// A destination that the traveller chose earlier.
struct RZLocationHistoryEntry
{
    std::shared_ptr<const Location> location;
    QDateTime usageDate = {};           // invalid if not recorded
    std::function<void()> deleter = {}; // removes the destination from its source
};
