/*
 * Decides which days can be tapped and how each one is drawn, from the chosen dates and from which
 * end of the stay is being picked.
 */
#include "iPhoneUI/ViewControllers/Calendar/CalendarStay.h"

#include "Core/Localization/LanguageLocale.h"
#include "Core/Support/Dates/Dates.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/WeekendHighlights.h"

bool CalendarStay::isSelectable(QDate day) const
{
    return day >= firstDay && (choosesCheckin ? day <= lastCheckin : !isTooLong(day));
}

bool CalendarStay::isTooLong(QDate day) const
{
    return !choosesCheckin && checkin.daysTo(day) > mostNights;
}

RZCalendarDateCellSelectionStyle CalendarStay::styleOf(QDate day) const
{
    using enum RZCalendarDateCellSelectionStyle;
    // Checked first, so a stay that starts today shows LeftSelected rather than Today.
    if (day == checkin)
        return LeftSelected;
    if (includes(day))
        return day == checkout ? RightSelected : Between;
    if (!isSelectable(day))
        return Disabled;
    if (day == firstDay)
        return Today;
    return weekendHighlights().trackVariant() != 0 && isWeekend(day) ? Weekend : Default;
}
