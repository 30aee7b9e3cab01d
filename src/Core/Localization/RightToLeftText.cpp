/*
 * Adapts texts and alignments to the direction of the application's language, which RZSettings
 * reports. The text functions add invisible Unicode direction marks in right-to-left languages and
 * return the text unchanged otherwise. listSeparator() goes by the language itself.
 */
#include "Core/Localization/RightToLeftText.h"

#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"

static bool isRightToLeft()
{
    return RZSettings::shared()->isRTL();
}

QString bidiEnclose(const QString &text)
{
    constexpr QChar rightToLeftIsolate(0x2067), popDirectionalIsolate(0x2069);
    return isRightToLeft() ? rightToLeftIsolate + text + popDirectionalIsolate : text;
}

QString keptLeftToRight(const QString &text)
{
    constexpr QChar leftToRightIsolate(0x2066), popDirectionalIsolate(0x2069);
    // An empty text stays empty instead of becoming a pair of marks. No-break spaces keep the
    // groups on one line.
    if (text.isEmpty() || !isRightToLeft())
        return text;
    return leftToRightIsolate + QString(text).replace(u' ', QChar::Nbsp) + popDirectionalIsolate;
}

QString prefixBidiForString(const QString &text)
{
    constexpr QChar rightToLeftMark(0x200f);
    return isRightToLeft() ? rightToLeftMark + text : text;
}

QString listSeparator()
{
    const LanguageCode &language = ResvanaI18N::currentLanguageCode();
    // The Japanese and Chinese marks are full-width and bring their own spacing, so no space
    // follows them.
    return language.isArabic()  ? QStringLiteral("، ")
        : language.isJapanese() ? QStringLiteral("、")
        : language.isChinese()  ? QStringLiteral("，")
                                : QStringLiteral(", ");
}

TextAlignment naturalTextAlignment()
{
    return mirroredTextAlignment(TextAlignment::Left);
}

TextAlignment mirroredTextAlignment(TextAlignment alignment)
{
    if (!isRightToLeft())
        return alignment;
    // Only Left and Right swap; other alignments, such as centred, pass through.
    return alignment == TextAlignment::Left ? TextAlignment::Right
        : alignment == TextAlignment::Right ? TextAlignment::Left
                                            : alignment;
}
