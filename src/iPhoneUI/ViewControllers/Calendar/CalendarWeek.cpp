/*
 * Takes week conventions from Qt's locale data; a weekend day is one that the locale's weekdays()
 * leaves out.
 */
#include "iPhoneUI/ViewControllers/Calendar/CalendarWeek.h"

#include "Core/Localization/LanguageLocale.h"

#include <QLocale>

Qt::DayOfWeek firstWeekday()
{
    return QLocale(currentLanguageLocale()).firstDayOfWeek();
}

bool isWeekend(QDate day)
{
    return !QLocale(currentLanguageLocale()).weekdays().contains(Qt::DayOfWeek(day.dayOfWeek()));
}
