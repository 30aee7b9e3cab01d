#pragma once

#include "Core/DataModel/Times/RZTime.h"

// From one time of day to another, either of which may be open.
struct RZTimeRange
{
    std::optional<RZTime> startDate;
    std::optional<RZTime> endDate;

    // When a property lets guests in. Some enter their hours by a 12-hour clock, without saying which half of the day.
    static RZTimeRange ofCheckIn(std::optional<RZTime> from, std::optional<RZTime> until);

    bool isOpenUntil(RZTime time) const { return !endDate || time <= *endDate; }

    friend bool operator==(const RZTimeRange &, const RZTimeRange &) = default;
};
