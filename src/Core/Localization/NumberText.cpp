/*
 * Writes whole numbers with ICU formatters, cached by locale name. Changing the language therefore
 * just selects another entry, and languages with the same number locale share one.
 */
#include "Core/Localization/NumberText.h"

#include "Core/Localization/IcuText.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Support/RuntimeCache.h"

#include <unicode/numberformatter.h>

using icu::number::LocalizedNumberFormatter;

static std::shared_ptr<const LocalizedNumberFormatter> makeFormatter(const QString &locale)
{
    UErrorCode status = U_ZERO_ERROR;
    // Such a formatter is immutable, so one cached object can serve all callers.
    return std::make_shared<LocalizedNumberFormatter>(
        icu::number::NumberFormatter::withLocale(icu::Locale::forLanguageTag(locale.toStdString(), status)));
}

// QLocale loses the first separator of millions where numbers of four digits have none.
QString numberText(qint64 number)
{
    const QString locale = currentNumberLocale();
    const auto formatter =
        RuntimeCache::cacheForContext("NumberText")->objectForKey(locale, [&] { return makeFormatter(locale); });
    UErrorCode status = U_ZERO_ERROR;
    // Grouping follows the locale: Spanish has "1234" but "12.345".
    return fromUnicodeString(formatter->formatInt(number, status).toString(status));
}
