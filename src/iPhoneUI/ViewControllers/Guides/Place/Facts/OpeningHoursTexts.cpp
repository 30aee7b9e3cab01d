/*
 * Turns weekly hours into text. openingHoursOnDay gives the periods of one day, and
 * openingHoursColumns puts seven days into two texts shown side by side, plus one sentence to be
 * spoken. The two columns are separate labels, so they line up only while both have the same
 * number of line breaks.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/OpeningHoursTexts.h"

#include "Core/DataModel/Times/RZTime.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Calendar.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QLocale>

static QString openingTimeText(const QTime &time)
{
    QString text = trackVariant("standard_date_formatters") != 0 ? RZTime(time.hour(), time.minute()).description()
                                                                 : time.toString("HH:mm");
    // No-break spaces keep a time such as "10:00 AM" on one line.
    return bidiEnclose(text.replace(u' ', QChar::Nbsp));
}

QStringList openingHoursOnDay(const WeeklyHours &hours, int dayOfWeek)
{
    QStringList texts;
    for (const auto &[open, close] : hours.periodsOn(dayOfWeek))
        texts += openingTimeText(open) + '-' + openingTimeText(close);
    return texts.isEmpty() ? QStringList{translatedStringForTag("ios_explorer_closed")} : texts;
}

OpeningHoursColumns openingHoursColumns(const WeeklyHours &hours)
{
    const QLocale locale(currentLanguageLocale());
    const int today = Calendar::today().dayOfWeek();
    OpeningHoursColumns columns;
    QStringList spoken;
    // Days are numbered from Monday as 1, so 7 comes first to start the week on Sunday, and 6 ends
    // it.
    for (const int day : {7, 1, 2, 3, 4, 5, 6}) {
        TextAttributes style{.font = resvanaSubtitle(), .paragraphStyle = ParagraphStyle{.lineSpacing = 3.2}};
        if (day == today)
            style.color = Qt::black;
        QString name = locale.standaloneDayName(day);
        name.replace(0, 1, locale.toUpper(name.left(1)));
        const QStringList times = openingHoursOnDay(hours, day);
        const QString end = day == 6 ? "" : "\n";
        // A day with two periods gets one extra line break after its name, matching the break
        // between its times. The count can't be negative, since openingHoursOnDay returns at least
        // the text for a closed day.
        columns.days.append({name + QString(times.size() - 1, '\n') + end, style});
        columns.hours.append({times.join('\n') + end, style});
        spoken += name + ' ' + times.join(listSeparator());
    }
    columns.spoken = spoken.join(listSeparator());
    return columns;
}
