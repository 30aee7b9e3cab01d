/*
 * Reads a time zone from the text of a UTC offset, and describes a zone by its current time and
 * its difference from the device's.
 */
#include "Core/Guides/Places/GuideCityTime.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"

#include <QRegularExpression>

std::optional<QTimeZone> timeZoneWithStringOffset(const QString &offset)
{
    static const QRegularExpression form("^([+-])(\\d\\d):?(\\d\\d)$");
    const QRegularExpressionMatch match = form.match(offset);
    if (!match.hasMatch())
        return std::nullopt;
    // "-03:30" gives (3 * 60 + 30) * 60 = 12600 seconds, which the sign then makes negative.
    const int seconds = (match.captured(2).toInt() * 60 + match.captured(3).toInt()) * 60;
    const QTimeZone zone(match.captured(1) == u'-' ? -seconds : seconds);
    // The pattern also admits "+99:00", which QTimeZone rejects as out of range.
    return zone.isValid() ? std::optional(zone) : std::nullopt;
}

QString cityTimeText(const QTimeZone &zone)
{
    const QDateTime now = Calendar::now();
    const QString time = inDisplayFormat(now, DisplayFormat::jmm, DateStyle{"jmm", DateStyle::Form::Template}, zone);
    // Both offsets are for the same moment, so summer time is included. The division drops part
    // hours: 19800 - 3600 = 16200 seconds give 4, and less than an hour gives 0 and no second
    // line.
    const int hoursAhead = (zone.offsetFromUtc(now) - Calendar::zone().offsetFromUtc(now)) / 3600;
    if (hoursAhead == 0)
        return time;
    const TranslationTag tag = hoursAhead > 0 ? "ios_guides_practical_info_citytime_ahead"_tag
                                              : "ios_guides_practical_info_citytime_behind"_tag;
    return time + '\n' + pluralizedStringForTag(tag, std::abs(hoursAhead));
}
