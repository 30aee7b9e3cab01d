#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarWeek.h"

#include "Core/Localization/LanguageLocale.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <QLocale>

// A device without a region follows the application's language.
static QLocale weekLocale()
{
    const QLocale device, language(currentLanguageLocale());
    const bool isLocalized = trackVariant("ios_uf_calendar_days_localized_iphone") != 0;
    if (device.territory() == QLocale::AnyTerritory)
        return language;
    return isLocalized ? QLocale(language.language(), device.territory()) : device;
}

Qt::DayOfWeek firstWeekday()
{
    return weekLocale().firstDayOfWeek();
}
