/*
 * Turns distances, temperatures, durations and moments into text for the user. Numbers are
 * formatted for the current number locale, units and phrases come from the translations, and ICU
 * supplies the temperature format. The choice between miles and kilometres is read from the
 * settings on each call, so a change applies to the next text without any reset.
 */
#include "Core/Localization/UnitText.h"

#include "Core/Localization/IcuText.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/UnitsStrings.h"
#include "Platform/Foundation/Calendar.h"

#include <QLocale>

#include <unicode/measfmt.h>
#include <unicode/measunit.h>
#include <unicode/measure.h>

#include <cmath>

QString withOneDecimal(double number)
{
    return QLocale(currentNumberLocale()).toString(number, 'f', 1);
}

// The factor behind both conversions: inUsersUnit() divides by it and inKilometres() multiplies,
// so they stay inverse to each other. With miles chosen, 16.09344 km become 10.
static double kilometresInUsersUnit()
{
    constexpr double mile = 1.609344;
    return RZSettings::shared()->useMiles() ? mile : 1;
}

double inUsersUnit(double kilometres)
{
    return kilometres / kilometresInUsersUnit();
}

double inKilometres(double usersLength)
{
    return usersLength * kilometresInUsersUnit();
}

QString distanceString(bool withUnit, double kilometres)
{
    const bool useMiles = RZSettings::shared()->useMiles();
    const double distance = inUsersUnit(kilometres);
    const QString number = QLocale(currentNumberLocale()).toString(distance, 'f', distance < 10 ? 1 : 0);
    if (!withUnit)
        return number;
    // Covers the distances that are shown as 1.0 with one decimal, so the singular follows the
    // displayed number and not the exact one.
    const bool isOneMile = distance >= 0.95 && distance < 1.05;
    const auto unit = !useMiles ? "km"_tag : isOneMile ? "mile"_tag : "miles"_tag;
    return localizedNumberWithUnit(number, translatedStringForTag(unit));
}

static QString measureText(double amount, const icu::MeasureUnit &unit, const QString &locale)
{
    UErrorCode status = U_ZERO_ERROR;
    // The locale keyword makes ICU write Latin digits even where the language has its own.
    const QByteArray latinDigits = locale.toLatin1() + "@numbers=latn";
    const icu::MeasureFormat format(icu::Locale::createCanonical(latinDigits.constData()), UMEASFMT_WIDTH_SHORT,
                                    status);
    // The measure takes ownership of the cloned unit and deletes it.
    const icu::Measure measure(amount, unit.clone(), status);
    icu::UnicodeString text;
    icu::FieldPosition position;
    format.formatMeasures(&measure, 1, text, position, status);
    return U_SUCCESS(status) ? fromUnicodeString(text) : QString();
}

QString temperatureString(bool inFahrenheit, double celsius)
{
    const auto unit = inFahrenheit ? icu::MeasureUnit::getFahrenheit() : icu::MeasureUnit::getCelsius();
    const double degrees = inFahrenheit ? celsius * 9 / 5 + 32 : celsius;
    // Rounds after the conversion, so Fahrenheit does not inherit the rounding of Celsius: 20.4 °C
    // is 68.72 °F and shows 69, not 68.
    QString text = measureText(double(std::lrint(degrees)), unit, currentNumberLocale());
    // The non-breaking space keeps the number and its unit on one line.
    return keptLeftToRight(text.replace(u' ', QChar::Nbsp));
}

QString minutesString(double seconds)
{
    // 90 seconds round to 2 minutes; 20 seconds would round to 0 and are raised to 1.
    return pluralizedStringForTag("ios_pb_transport_option_min", std::max(1, int(std::lround(seconds / 60))));
}

QString nightsText(int nights)
{
    return pluralizedStringForTag("ios_x_nights", nights);
}

static QString timeAgo(int count, TranslationTagArgument unit)
{
    // The number comes last because some plural forms omit it.
    return localizedRelativeDateFormat(count, pluralizedStringForTag(unit, count), count);
}

// Each test relies on the earlier ones having returned, so their order matters. The limits keep
// the plural units at two or more: 120 seconds give 2 minutes, 49 hours 2 days, 360 hours 2 weeks
// and 1680 hours 2 months. Hours are cut off, not rounded, so "hour" covers everything from 3601
// to 7199 seconds. A moment in the future gives negative seconds and reads as just now.
QString relativeTimeString(const QDateTime &moment)
{
    const qint64 seconds = moment.secsTo(Calendar::now());
    const int hours = int(seconds / 3600);
    if (seconds < 120)
        return translatedStringForTag("just_now");
    if (seconds <= 3600)
        return timeAgo(int(seconds / 60), "minutes");
    if (hours == 1)
        return timeAgo(1, "hour");
    if (hours < 24)
        return timeAgo(hours, "hours");
    if (hours <= 48)
        return translatedStringForTag("yesterday");
    if (hours < 360)
        return timeAgo(hours / 24, "days");
    if (hours < 1680)
        return timeAgo(hours / 168, "weeks");
    if (hours < 8640)
        return timeAgo(hours / 720, "months");
    return translatedStringForTag("over_a_year_ago");
}
