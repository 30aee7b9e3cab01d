/*
 * Creates the experiment on first use and shares it afterwards.
 */
#include "iPhoneUI/ViewControllers/Calendar/WeekendHighlights.h"

RZStableExperiment &weekendHighlights()
{
    static RZStableExperiment experiment("ios_calendar_with_weekend_highlights_iphone", {});
    return experiment;
}
