/*
 * Turns the time since the last update into a text and the number of seconds after which it should
 * be made again. Below a week the text counts in steps that grow with the age, and from a week on
 * it gives the date and needs no renewal.
 */
#include "Core/Guides/Rates/GuideRatesAge.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"

#include <cmath>

GuideRatesAge GuideRatesAge::since(const QDateTime &update)
{
    constexpr int minute = 60, hour = 60 * minute, day = 24 * hour, week = 7 * day;
    if (!update.isValid())
        return {translatedStringForTag("ios_guides_rates_missing")};
    // If the clock was set back, the update lies in the future and counts as just made.
    const double age = std::max<double>(0, double(update.msecsTo(Calendar::now())) / 1000);
    if (age >= week)
        return {translatedStringForTag("ios_explorer_last_updated_prefix",
                                       inDisplayFormat(update, DisplayFormat::EEEdMMMyjmm, dateStyleWeekdayDateTime))};

    // The seconds left to the next full unit: at 130 seconds with minutes, 60 - 10 = 50. The
    // result is at least 1, as zero means no change.
    const auto changingEach = [&](int unit, const QString &text) {
        return GuideRatesAge{text, unit - std::fmod(std::floor(age), unit)};
    };
    if (age < 5)
        return changingEach(1, translatedStringForTag("ios_guides_updated_now"));
    if (age < minute)
        return changingEach(5, translatedStringForTag("ios_guides_updated_less"));
    const int unit = age < hour ? minute : age < day ? hour : day;
    const TranslationTag tag = unit == minute ? "ios_guides_updated_min"_tag
        : unit == hour                        ? "ios_guides_updated_hour"_tag
                                              : "ios_guides_updated_day"_tag;
    return changingEach(unit, pluralizedStringForTag(tag, std::lround(age / unit)));
}
