/*
 * Writes a range of days with ICU's interval format, which is cached because it is costly to
 * create. Days are passed as midnights in GMT, the zone the format is set to, so the device's zone
 * has no influence.
 */
#include "Core/Localization/Dates/RZRDateIntervalFormatter.h"

#include "Core/Localization/IcuText.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Support/RuntimeCache.h"

#include <QDateTime>

#include <unicode/dtitvfmt.h>

static std::shared_ptr<const icu::DateIntervalFormat> makeIntervalFormat()
{
    UErrorCode status = U_ZERO_ERROR;
    // Fixes calendar and digits whatever the language's defaults are: Thai would otherwise count
    // Buddhist years, with 2569 for 2026.
    const QByteArray locale = currentLanguageLocale().toLatin1() + "@calendar=gregorian;numbers=latn";
    std::shared_ptr<icu::DateIntervalFormat> format(
        icu::DateIntervalFormat::createInstance("dMMMy", icu::Locale::createCanonical(locale.constData()), status));
    // Creation can fail and give null, for which stringFromDate() returns an empty text.
    if (format)
        format->setTimeZone(*icu::TimeZone::getGMT());
    return format;
}

QString RZRDateIntervalFormatter::stringFromDate(QDate from, QDate to)
{
    const auto format =
        RuntimeCache::cacheForContext("RZRDateIntervalFormatter")->objectForKey("dMMMy", makeIntervalFormat);
    if (!format || !from.isValid() || !to.isValid())
        return {};
    const auto midnight = [](QDate day) { return UDate(day.startOfDay(Qt::UTC).toMSecsSinceEpoch()); };
    // Both ends are days to be shown, so the last day is passed as it is, not the midnight after
    // it.
    const icu::DateInterval interval(midnight(from), midnight(to));
    icu::UnicodeString text;
    icu::FieldPosition position;
    UErrorCode status = U_ZERO_ERROR;
    format->format(&interval, text, position, status);
    // Other Arabic dates have no comma before the year.
    return fromUnicodeString(text).replace(QStringLiteral("، "), QStringLiteral(" "));
}
