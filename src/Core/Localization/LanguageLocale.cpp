/*
 * Maps the application's language to locale names for Qt and ICU. Text and numbers follow that
 * language, whereas the week follows the device's region if it has one.
 */
#include "Core/Localization/LanguageLocale.h"

#include "Core/Localization/ResvanaI18N.h"

QString localeForLanguageCode(const LanguageCode &language)
{
    if (language.code() == "en")
        return englishLocale;
    // Plain "sr" would mean Cyrillic script.
    return language.code() == "sr" ? QStringLiteral("sr-Latn") : language.code();
}

QString currentLanguageLocale()
{
    return localeForLanguageCode(ResvanaI18N::currentLanguageCode());
}

QString currentNumberLocale()
{
    const LanguageCode language = ResvanaI18N::currentLanguageCode();
    return language.isArabic() ? englishLocale : localeForLanguageCode(language);
}

QLocale weekLocale()
{
    const QLocale device;
    return device.territory() == QLocale::AnyTerritory ? QLocale(currentLanguageLocale()) : device;
}

bool isWeekend(QDate day)
{
    // weekdays() lists the working days, so Friday counts as weekend where the region says so.
    return !weekLocale().weekdays().contains(Qt::DayOfWeek(day.dayOfWeek()));
}
