/*
 * Provides one shared experiment object, so that its users see the same variant.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/WeekendHighlights.h"

#include "Platform/Foundation/Singletons.h"

RZStableExperiment &weekendHighlights()
{
    return singleton([] { return RZStableExperiment("ios_calendar_with_weekend_highlights_iphone", {}); });
}
