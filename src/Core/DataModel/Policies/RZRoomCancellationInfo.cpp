/*
 * Parses cancellation schedules and merges two of them into one. Parsing turns each local time and
 * its zone abbreviation into a moment, with an invalid end standing for a window that never ends.
 * Merging walks both schedules in parallel and relies on that convention, and on windows being in
 * time order.
 */
#include "Core/DataModel/Policies/RZRoomCancellationInfo.h"

#include "Core/Support/TypedValues.h"

// Only unambiguous time zone abbreviations.
static std::optional<int> minutesFromGMT(const QString &abbreviation)
{
    static const QHash<QString, int> minutes{
        {"GMT", 0},    {"UTC", 0},    {"WET", 0},    {"WEST", 60},   {"CET", 60},    {"CEST", 120}, {"EET", 120},
        {"EEST", 180}, {"MSK", 180},  {"GST", 240},  {"PKT", 300},   {"ICT", 420},   {"WIB", 420},  {"HKT", 480},
        {"SGT", 480},  {"AWST", 480}, {"JST", 540},  {"KST", 540},   {"AEST", 600},  {"AEDT", 660}, {"NZST", 720},
        {"NZDT", 780}, {"BRT", -180}, {"ART", -180}, {"EDT", -240},  {"EST", -300},  {"CDT", -300}, {"MDT", -360},
        {"MST", -420}, {"PDT", -420}, {"PST", -480}, {"AKST", -540}, {"AKDT", -480}, {"HST", -600},
    };
    const auto found = minutes.constFind(abbreviation);
    return found == minutes.cend() ? std::nullopt : std::optional(*found);
}

// Takes only the date and clock time from the string and tries the property's zone first. If its
// abbreviation differs, the table's fixed offset applies, such as 540 * 60 seconds for JST. This
// also settles the hour that occurs twice when summer time ends. An unlisted abbreviation leaves
// the property's zone in place, and an unreadable time gives an invalid result.
static QDateTime momentAtProperty(const QString &localTime, const QString &abbreviation, const QTimeZone &propertyZone)
{
    const QDateTime clock = QDateTime::fromString(localTime, Qt::ISODate);
    if (!clock.isValid())
        return {};
    const QDateTime atProperty(clock.date(), clock.time(), propertyZone);
    if (atProperty.timeZoneAbbreviation() == abbreviation)
        return atProperty;
    const std::optional<int> minutes = minutesFromGMT(abbreviation);
    return minutes ? QDateTime(clock.date(), clock.time(), QTimeZone(*minutes * 60)) : atProperty;
}

std::vector<RZRoomCancellationInfo> RZRoomCancellationInfo::cancellationInfosFromArray(const QVariantList &windows,
                                                                                       const QTimeZone &propertyZone)
{
    const QTimeZone zone = propertyZone.isValid() ? propertyZone : QTimeZone::utc();
    std::vector<RZRoomCancellationInfo> schedule;
    for (const QVariant &each : windows) {
        const QVariantMap window = each.toMap();
        // Entries that aren't maps convert to an empty map and are skipped too.
        if (window.isEmpty())
            continue;
        RZRoomCancellationInfo info;
        info.currencyCode = CurrencyCode(stringForKey(window, "currency"));
        info.fee = doubleNumberForKey(window, "fee");
        info.from = momentAtProperty(stringForKey(window, "from"), stringForKey(window, "from_tz"), zone);
        // Otherwise the end stays invalid, which is what isUntilForever() tests.
        if (!boolForKey(window, "until_forever"))
            info.until = momentAtProperty(stringForKey(window, "until"), stringForKey(window, "until_tz"), zone);
        schedule.push_back(info);
    }
    return schedule;
}

// Keeps an unknown fee apart from a fee of 0: nothing and nothing stay nothing, while nothing and
// 10 give 10.
static std::optional<double> sum(std::optional<double> first, std::optional<double> second)
{
    return first || second ? std::optional(first.value_or(0) + second.value_or(0)) : std::nullopt;
}

// An invalid end means no end, so the other one wins; the result is invalid only if both are.
static QDateTime earlierEnd(const QDateTime &first, const QDateTime &second)
{
    if (!first.isValid() || !second.isValid())
        return first.isValid() ? first : second;
    return std::min(first, second);
}

// Say the first schedule costs 0 until 10:00 and then 50, and the second 0 until 12:00 and then
// 30. The result is 0 until 10:00, 50 from 10:01 to 12:00 and 80 from 12:01. Fees are added
// without conversion and labelled with the first schedule's currency, so both must use the same
// one.
std::vector<RZRoomCancellationInfo> RZRoomCancellationInfo::merge(const std::vector<RZRoomCancellationInfo> &first,
                                                                  const std::vector<RZRoomCancellationInfo> &second)
{
    std::vector<RZRoomCancellationInfo> merged;
    auto a = first.begin();
    auto b = second.begin();
    QDateTime start;
    while (a != first.end() && b != second.end()) {
        // Only the first window takes its start from the input; later ones start a minute after
        // the previous end.
        if (!start.isValid())
            start = std::min(a->from, b->from);
        const QDateTime end = earlierEnd(a->until, b->until);
        merged.push_back({a->currencyCode, sum(a->fee, b->fee), sum(a->totalFee, b->totalFee), start, end});
        if (!end.isValid())
            return merged;
        // Windows have minute precision.
        start = end.addSecs(60);
        const auto hasEnded = [&start](const RZRoomCancellationInfo &window) {
            return !window.isUntilForever() && window.until < start;
        };
        // The window that supplied the end has now ended, so at least one side advances and the
        // loop finishes. Both advance when their ends coincide.
        a += hasEnded(*a);
        b += hasEnded(*b);
    }
    // One of them has windows left.
    for (const auto &[next, end] : {std::pair(a, first.end()), std::pair(b, second.end())}) {
        for (auto window = next; window != end; ++window) {
            // The first remaining window may have been merged in part already, so its start is
            // moved past the merged time. If one schedule was empty, start is still invalid and
            // the other is copied unchanged.
            merged.push_back(*window);
            if (start.isValid())
                merged.back().from = std::max(window->from, start);
        }
    }
    return merged;
}
