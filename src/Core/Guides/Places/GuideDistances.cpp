/*
 * Turns metres into a phrase with a walking time, a distance or both. The two public functions
 * work out the minutes at one fixed pace and leave the wording to walkingTimeText and
 * distancePhrase, where the short form takes precedence over the one for the user's own position.
 * They differ in how they round and when they report arrival.
 */
#include "Core/Guides/Places/GuideDistances.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Core/Localization/UnitText.h"

#include <cmath>

namespace {

// The pace comes to 84 metres a minute. The other two are in metres.
constexpr double metresPerSecond = 1.4, arrived = 100, farthestWalk = 2000;

QString walkingTimeText(int minutes, const GuideDistanceStyle &style)
{
    if (style.useShortText)
        return localizedIosExplorerMinuteAwayShort(minutes, QString::number(minutes));
    // The string for several minutes gets the number only as text and not as a count, so a single
    // minute needs its own.
    if (style.toOwnPosition && minutes == 1)
        return translatedStringForTag("ios_explorer_minute_away_in_city_1");
    return style.toOwnPosition ? localizedIosExplorerMinuteAwayInCity(QString::number(minutes))
                               : localizedIosExplorerMinuteAway(minutes, QString::number(minutes));
}

QString distancePhrase(double metres, const GuideDistanceStyle &style)
{
    const QString distance = distanceString(true, metres / 1000);
    if (style.useShortText)
        return localizedIosExplorerDistanceAwayShort(distance);
    return style.toOwnPosition ? localizedIosExplorerDistanceAwayInCity(distance)
                               : localizedIosExplorerDistanceAway(distance);
}

} // namespace

QString textForDistance(double metres, const GuideDistanceStyle &style)
{
    // Only the user can arrive: a place 50 m from the hotel still gets a walking time.
    if (style.toOwnPosition && metres < arrived)
        return translatedStringForTag("ios_explorer_map_destination_reached");
    // Part seconds are dropped before rounding up: 85 m take 60.7 seconds, cut to 60, which makes
    // 1 minute and not 2. 500 m give 357 seconds, so 6 minutes.
    const int minutes = int(std::ceil(std::floor(metres / metresPerSecond) / 60));
    if (style.forNavigation)
        return walkingTimeText(minutes, style) + listSeparator() + distancePhrase(metres, style);
    if (metres >= farthestWalk)
        return distancePhrase(metres, style);
    // What is left after this is 0 or 1 minute, and both read as one minute.
    if (minutes > 1 || style.useShortText)
        return walkingTimeText(minutes, style);
    return style.toOwnPosition ? translatedStringForTag("ios_explorer_minute_away_in_city_1")
                               : translatedStringForTag("ios_explorer_minute_away_1");
}

QString textForLiveDistance(double metres, const GuideDistanceStyle &style)
{
    if (style.forNavigation && metres <= arrived)
        return translatedStringForTag("ios_explorer_map_destination_reached");
    // Part minutes are dropped and one is added, so this is never 0: 840 m take 10 minutes and
    // give 11, where textForDistance gives 10.
    const QString time = walkingTimeText(1 + int(metres / metresPerSecond / 60), style);
    if (style.forNavigation)
        return time + listSeparator() + distancePhrase(metres, style);
    // Exactly 2000 m still gives the time here, but the distance in textForDistance.
    return metres > farthestWalk ? distancePhrase(metres, style) : time;
}
