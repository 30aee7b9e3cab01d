#include "Core/Localization/LanguageLocale.h"

#include "Core/Localization/ResvanaI18N.h"

#include <QLocale>

QString localeForLanguageCode(const LanguageCode &language)
{
    if (language.code() == "en")
        return englishLocale;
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

bool isWeekend(QDate day)
{
    return !QLocale(currentLanguageLocale()).weekdays().contains(Qt::DayOfWeek(day.dayOfWeek()));
}
