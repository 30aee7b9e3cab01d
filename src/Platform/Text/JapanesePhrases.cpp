/*
 * Estimates where Japanese phrases end, without a dictionary, from the change between hiragana and
 * other scripts and from punctuation. Line breaking can use it in two ways: by moving a break back
 * to a phrase end, or by inserting joiners that prevent breaks inside phrases.
 */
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
    constexpr QStringView counted = u"月国所年"; // as in 1か月
    // Punctuation stays with the text before it, so 。」 isn't separated, but an opening bracket may
    // start a phrase.
    if ((!next.isLetterOrNumber() && !opening.contains(next)) || (last == u'か' && counted.contains(next)))
        return false;
    // 私は学校 ends a phrase after は; お金 doesn't after お.
    return closing.contains(last)
        || (isHiragana(last) && !isHiragana(next) && !honorifics.contains(last) && !insideWords.contains(next));
}

bool isJapanese(QChar character)
{
    return (character > u'\u3000' && character <= u'\u9FFF') || (character > u'\uFF00' && character < u'\uFFF0');
}

bool isInsidePhrase(QChar last, QChar next)
{
    // A joiner must not split a surrogate pair or part a mark from its base.
    const bool isSeparate = last.isSpace() || next.isSpace() || next.isMark() || next.isLowSurrogate();
    return !isSeparate && (isJapanese(last) || isJapanese(next)) && !endsPhrase(last, next);
}

} // namespace

bool hasJapanesePhrases(QStringView text)
{
    return std::ranges::any_of(text, isHiragana);
}

qsizetype phraseEndUpTo(qsizetype end, qsizetype start, QStringView text)
{
    // In 私は学校へ行く, an end of 4 moves back to 2, after は. Without a phrase end, `end` is returned
    // unchanged. It must not exceed the text's size.
    for (qsizetype at = end; at > start; --at) {
        if (at == text.size() || endsPhrase(text[at - 1], text[at]))
            return at;
    }
    return end;
}

QString withJoinedPhrases(QStringView text, qsizetype longest)
{
    constexpr qsizetype shortestPart = 4;
    QString joined;
    for (qsizetype start = 0, end = 0; start < text.size(); start = end) {
        for (end = start + 1; end < text.size() && isInsidePhrase(text[end - 1], text[end]);)
            ++end;
        joined += text[start];
        for (qsizetype at = start + 1; at < end; ++at) {
            // Phrases over `longest` may break, but only with 4 characters on each side: one of 10
            // can break after 4, 5 or 6.
            if (end - start <= longest || at - start < shortestPart || end - at < shortestPart)
                joined += wordJoiner;
            joined += text[at];
        }
    }
    return joined;
}
