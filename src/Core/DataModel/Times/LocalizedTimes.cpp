/*
 * Replaces the clock times in a text and copies what lies between them unchanged.
 */
#include "Core/DataModel/Times/LocalizedTimes.h"

#include "Core/DataModel/Times/RZTime.h"

#include <QRegularExpression>

QString withLocalizedTimes(const QString &text)
{
    // Both parts need two digits, so "9:30" is left alone.
    static const QRegularExpression time(R"(\b(\d{2}):(\d{2})\b)");
    QString localized;
    qsizetype end = 0;
    for (const QRegularExpressionMatch &match : time.globalMatch(text)) {
        localized += QStringView(text).sliced(end, match.capturedStart() - end);
        localized += RZTime(match.capturedView(1).toInt(), match.capturedView(2).toInt()).descriptionNoMidnight();
        end = match.capturedEnd();
    }
    // The rest after the last match, or the whole text without one.
    return localized + text.sliced(end);
}
