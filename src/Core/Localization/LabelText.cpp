/*
 * Puts labels, remarks and quotations together with the punctuation of the application's language.
 * The language selects the marks, but joinedTexts() looks at the characters where two texts meet,
 * so labelled() needs no language check of its own for the space after the colon.
 */
#include "Core/Localization/LabelText.h"

#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/ResvanaI18N.h"

#include <QLocale>

static constexpr QChar fullWidthColon(0xff1a);

QString withColon(const QString &label)
{
    const LanguageCode &language = ResvanaI18N::currentLanguageCode();
    if (language.isJapaneseOrChinese())
        return label + fullWidthColon;
    // The no-break space keeps a French colon on the same line as its label.
    return language.code() == "fr" ? label + QChar(QChar::Nbsp) + ':' : label + ':';
}

QString labelled(const QString &label, const QString &value)
{
    return joinedTexts(withColon(label), value);
}

static bool isFullWidthPunctuation(QChar character)
{
    const bool isInFullWidthBlock =
        (character >= u'\u3000' && character <= u'\u303f') || (character >= u'\uff00' && character <= u'\uffef');
    // The second block also holds full-width letters and digits, which bring no space of their
    // own, hence the test for punctuation.
    return isInFullWidthBlock && character.isPunct();
}

QString joinedTexts(const QString &first, const QString &second)
{
    // back() and front() below need a character, and an empty part should leave no stray space.
    if (first.isEmpty() || second.isEmpty())
        return first + second;
    const bool hasSpace = isFullWidthPunctuation(first.back()) || isFullWidthPunctuation(second.front());
    return hasSpace ? first + second : first + ' ' + second;
}

QString inBrackets(const QString &text)
{
    return ResvanaI18N::currentLanguageCode().isJapaneseOrChinese() ? u'\uff08' + text + u'\uff09' : '(' + text + ')';
}

QStringList quotationMarks()
{
    const QString locale = currentLanguageLocale();
    if (locale == "ar")
        return {QStringLiteral("«"), QStringLiteral("»")}; // as in the translations
    // Quoting a line break and splitting at it leaves just the opening and the closing mark.
    const QStringList marks = QLocale(locale).quoteString(u"\n").split(u'\n');
    return locale == "fr" ? QStringList{marks[0] + QChar::Nbsp, QChar::Nbsp + marks[1]} : marks;
}

QString quoted(const QString &text)
{
    const bool isRightToLeft = text.isRightToLeft();
    const bool isLanguageRightToLeft = QLocale(currentLanguageLocale()).textDirection() == Qt::RightToLeft;
    // The text serves as the separator between the two marks, which puts it inside them.
    if (isRightToLeft == isLanguageRightToLeft)
        return quotationMarks().join(text);
    // Curly quotation marks aren't mirrored in right-to-left text, so they are swapped here by
    // hand.
    return isRightToLeft ? u'\u201d' + text + u'\u201c' : u'\u201c' + text + u'\u201d';
}

QString startingWithCapital(const QString &text)
{
    return text.left(1).toUpper() + text.mid(1);
}
