#include "Platform/Text/JapanesePhrases.h"

#include <algorithm>

namespace {

// Particles and endings are written in hiragana, most other words begin with another script.
bool isHiragana(QChar character)
{
    return character >= u'\u3041' && character <= u'\u309F';
}

bool endsPhrase(QChar last, QChar next)
{
    constexpr QStringView closing = u" 、。！？：）」";
    constexpr QStringView opening = u"（「";
    constexpr QStringView honorifics = u"おご";
    // As in 読み込む, 受け取る and もう一度, and the sign for a long vowel.
    constexpr QStringView insideWords = u"込取入続合消付替一ー";
    if (!next.isLetterOrNumber() && !opening.contains(next))
        return false;
    return closing.contains(last)
        || (isHiragana(last) && !isHiragana(next) && !honorifics.contains(last) && !insideWords.contains(next));
}

} // namespace

bool hasJapanesePhrases(QStringView text)
{
    return std::ranges::any_of(text, isHiragana);
}

qsizetype phraseEndUpTo(qsizetype end, qsizetype start, QStringView text)
{
    for (qsizetype at = end; at > start; --at) {
        if (at == text.size() || endsPhrase(text[at - 1], text[at]))
            return at;
    }
    return end;
}
