/*
 * Corrects check-in hours in 12-hour steps, until the end is later than the start.
 */
#include "Core/DataModel/Times/RZTimeRange.h"

RZTimeRange RZTimeRange::ofCheckIn(std::optional<RZTime> from, std::optional<RZTime> until)
{
    constexpr RZTime earliestStart(5);
    constexpr RZTime earliestEnd(10);
    const auto laterBy12Hours = [](RZTime time) { return time.timeByAddingTimeInterval(12 * 3600); };

    if (until == RZTime())
        until = RZTime::midnight();
    // 02:00 to 10:00 becomes 14:00 here, and 22:00 in the loop below.
    if (from && *from < earliestStart)
        from = laterBy12Hours(*from);
    if (!from && until && *until <= earliestEnd)
        until = laterBy12Hours(*until);
    while (from && until && *until <= *from) // adding one day may not be enough after midnight
        until = laterBy12Hours(*until);
    return {from, until};
}
