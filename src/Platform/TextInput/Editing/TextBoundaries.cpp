/*
 * Finds character, word and paragraph limits in a string, the first two with Qt's boundary finder.
 * Positions count UTF-16 units, and searches that find nothing stop at the text's start or end.
 */
#include "Platform/TextInput/Editing/TextBoundaries.h"

#include <QTextBoundaryFinder>

static QTextBoundaryFinder finderAt(const QString &text, qsizetype position, TextUnit unit)
{
    const auto type = unit == TextUnit::Word ? QTextBoundaryFinder::Word : QTextBoundaryFinder::Grapheme;
    QTextBoundaryFinder finder(type, text);
    finder.setPosition(position);
    return finder;
}

qsizetype boundaryAfter(const QString &text, qsizetype position, TextUnit unit)
{
    if (unit == TextUnit::Text || position >= text.size())
        return text.size();
    QTextBoundaryFinder finder = finderAt(text, position, unit);
    while (finder.toNextBoundary() > 0) {
        // Qt also stops where words begin. In "ab cd", the search from 2 skips 3 and returns 5.
        if (unit != TextUnit::Word || finder.boundaryReasons() & QTextBoundaryFinder::EndOfItem)
            return finder.position();
    }
    return text.size();
}

qsizetype boundaryBefore(const QString &text, qsizetype position, TextUnit unit)
{
    if (unit == TextUnit::Text || position <= 0)
        return 0;
    QTextBoundaryFinder finder = finderAt(text, position, unit);
    while (finder.toPreviousBoundary() > 0) {
        if (unit != TextUnit::Word || finder.boundaryReasons() & QTextBoundaryFinder::StartOfItem)
            return finder.position();
    }
    return 0;
}

TextRange wordAt(const QString &text, qsizetype position)
{
    QTextBoundaryFinder finder = finderAt(text, std::min(position, text.size()), TextUnit::Word);
    // Position 2 in "ab cd" goes back to 0 and gives "ab".
    while (!(finder.boundaryReasons() & QTextBoundaryFinder::StartOfItem) && finder.toPreviousBoundary() > 0) {
    }
    // Stepping back from 0 leaves the finder at -1.
    const qsizetype start = std::max<qsizetype>(finder.position(), 0);
    return {start, boundaryAfter(text, start, TextUnit::Word) - start};
}

QStringView paragraphAt(const QString &text, qsizetype position)
{
    // In "ab\ncd", position 2 belongs to "ab" and 3 to "cd". Position 0 is separate because
    // lastIndexOf() takes -1 as the last character. The result points into the caller's string.
    const qsizetype start = position > 0 ? text.lastIndexOf(u'\n', position - 1) + 1 : 0;
    const qsizetype end = text.indexOf(u'\n', start);
    return QStringView(text).sliced(start, (end < 0 ? text.size() : end) - start);
}
