/*
 * Records exposure to an experiment on each call, then asks weekLocale() for the first weekday.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarWeek.h"

#include "Core/Localization/LanguageLocale.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

Qt::DayOfWeek firstWeekday()
{
    trackExposure("ios_uf_calendar_days_localized_iphone");
    return weekLocale().firstDayOfWeek();
}
