/*
 * Builds the entries of an hour picker: "no change" first, then one-hour ranges, with the standard
 * window among them unless the layout is hourly. Label and hour sit in one entry, so an index into
 * labels() also fits hourAt().
 */
#include "Core/Managing/HourChoices.h"

#include "Core/DataModel/Times/LocalizedTimes.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"

static constexpr int hoursPerDay = 24, lastHour = 27;

static QString pickerStringForTimeRange(int start)
{
    // A start of 25 gives "01:00 - 02:00" with the text for the next day.
    const int hour = start % hoursPerDay;
    const QString range = withLocalizedTimes(QString::asprintf("%02d:00 - %02d:00", hour, hour + 1));
    return start < hoursPerDay ? range : joinedTexts(range, translatedStringForTag("next_day"));
}

HourChoices::HourChoices(const HourWindow &standard, bool isHourly)
    : choices_{{translatedStringForTag("pb_ios_check_in_out_no_change")}}
{
    if (isHourly || (standard.from.isEmpty() && standard.until.isEmpty())) {
        addRanges(0, lastHour);
        return;
    }
    const int from = standard.from.left(2).toInt();
    int until = standard.until.left(2).toInt();
    // From 14:00 with no end, 0 becomes 24, so the ranges after midnight still follow. From 18:00
    // until 02:00 gives 26, which leaves one range.
    if (until <= from) // open-ended, or past midnight
        until += hoursPerDay;

    addRanges(0, from);
    // For a window from 14:00 this is 15, after "no change" and 14 ranges.
    standardIndex_ = int(choices_.size());
    const QString fromText = withLocalizedTimes(standard.from), untilText = withLocalizedTimes(standard.until);
    if (untilText.isEmpty())
        choices_.push_back({translatedStringForTag("from_some_time", fromText)});
    else if (fromText.isEmpty())
        choices_.push_back({translatedStringForTag("to_some_time", untilText)});
    else
        choices_.push_back({fromText + " - " + untilText});
    addRanges(until, lastHour);
}

void HourChoices::addRanges(int firstStart, int end)
{
    for (int start = firstStart; start < std::min(end, lastHour); ++start)
        choices_.push_back({pickerStringForTimeRange(start), start + 1});
}

QStringList HourChoices::labels() const
{
    QStringList labels;
    for (const Choice &choice : choices_)
        labels << choice.label;
    return labels;
}
