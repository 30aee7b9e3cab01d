#pragma once

#include "Core/DataModel/Times/RZTime.h"

// From one time of day to another, either of which may be open. Not used yet.
struct RZTimeRange
{
    std::optional<RZTime> startDate;
    std::optional<RZTime> endDate;

    // Check-in hours. Some properties enter 12-hour times without AM or PM.
    static RZTimeRange ofCheckIn(std::optional<RZTime> from, std::optional<RZTime> until);

    bool isOpenUntil(RZTime time) const { return !endDate || time <= *endDate; }

    friend bool operator==(const RZTimeRange &, const RZTimeRange &) = default;
};
