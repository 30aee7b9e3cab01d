/*
 * Gives the property's own words in variant 0, and otherwise the parsed time, or nothing if
 * parsing fails.
 */
#include "Core/DataModel/Times/StatedTime.h"

#include "Core/Tracking/RZFlatExperimentsController.h"

QString StatedTime::text() const
{
    if (trackVariant("standard_date_formatters") == 0)
        return words;
    const std::optional<RZTime> known = time();
    return known ? known->descriptionNoMidnight() : QString();
}
