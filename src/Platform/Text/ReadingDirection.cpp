/*
 * Decides reading direction from the bidi classes of characters. One function stops at the first
 * strong character outside isolates, the other searches the whole text.
 */
#include "Platform/Text/ReadingDirection.h"

#include <algorithm>

// A phone or card number. Its groups of digits and its plus sign keep their order in every language.
static bool isGroupedNumber(QStringView text)
{
    const auto isDigit = [](QChar character) { return character.isDigit(); };
    const QStringView groups = text.startsWith(u'+') ? text.sliced(1) : text;
    return std::ranges::any_of(groups, isDigit)
        && std::ranges::all_of(groups, [&](QChar character) { return isDigit(character) || character == u' '; });
}

bool readsRightToLeft(QStringView paragraph, bool otherwise)
{
    // The number of isolates open at this point. Letters inside them don't count, and a closing
    // character without an opening one leaves it at 0.
    int isolates = 0;
    for (const QChar character : paragraph) {
        const QChar::Direction direction = character.direction();
        if (direction == QChar::DirLRI || direction == QChar::DirRLI || direction == QChar::DirFSI)
            ++isolates;
        else if (direction == QChar::DirPDI)
            isolates = std::max(isolates - 1, 0);
        else if (isolates == 0 && (direction == QChar::DirR || direction == QChar::DirAL))
            return true;
        else if (isolates == 0 && direction == QChar::DirL)
            return false;
    }
    // Reached without a strong character. "+12 345" is left-to-right whatever `otherwise` says,
    // but "12-34" and empty text follow it.
    return otherwise && !isGroupedNumber(paragraph);
}

bool hasRightToLeftLetters(QStringView paragraph)
{
    return std::ranges::any_of(paragraph, [](QChar character) {
        return character.direction() == QChar::DirR || character.direction() == QChar::DirAL;
    });
}
