/*
 * Compares the letters around a trailing hyphen before joining two pieces.
 */
#include "FoundationExtensions/HebrewPrefix.h"

static bool isHebrewLetter(QChar character)
{
    return character >= u'א' && character <= u'ת';
}

void appendValue(QString &text, const QString &value)
{
    constexpr char16_t maqaf = u'\u05BE';
    const bool endsWithHyphen = text.endsWith(u'-') || text.endsWith(maqaf);
    // A lone hyphen has no letter before it, so the size is tested first.
    if (endsWithHyphen && !value.isEmpty() && isHebrewLetter(value.front()) && text.size() > 1
        && isHebrewLetter(text[text.size() - 2]))
        text.chop(1);
    text += value;
}
