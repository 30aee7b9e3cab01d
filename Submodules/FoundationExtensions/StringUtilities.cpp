/*
 * Cleans, folds and decodes text, leaving its arguments unchanged. Folding brings names with
 * different accents, case or punctuation to one form, and the word endings are built on it. Query
 * parsing passes each value through the percent decoder.
 */
#include "FoundationExtensions/StringUtilities.h"

#include <QRegularExpression>
#include <QStringDecoder>
#include <QTextBoundaryFinder>

#include <algorithm>

QString trim(const QString &text)
{
    const auto isVisible = [](QChar c) { return c != '\t' && c.category() != QChar::Separator_Space; };
    const auto first = std::ranges::find_if(text, isVisible);
    // The backward search stops at first, so a text of only blanks gives an empty result. Line
    // breaks aren't trimmed.
    const auto last = std::find_if(text.crbegin(), std::make_reverse_iterator(first), isVisible).base();
    return QString(first, last - first);
}

QString stringByRemovingDoubleSpaces(const QString &text)
{
    static const QRegularExpression spaces("\\s+", QRegularExpression::UseUnicodePropertiesOption);
    return QString(text).replace(spaces, " ");
}

QString stringByRemovingNonDigits(const QString &text)
{
    return QString(text).removeIf([](QChar c) { return !c.isDigit(); });
}

QString initialOfName(const QString &name)
{
    // A letter with a combining accent takes several code units but is one grapheme, so it isn't
    // split.
    QTextBoundaryFinder characters(QTextBoundaryFinder::Grapheme, name);
    return name.left(characters.toNextBoundary()).toUpper();
}

QString joinedNonEmpty(QStringList texts, const QString &separator)
{
    texts.removeAll(QString());
    return texts.join(separator);
}

// Null for a letter that stays as it is.
static const char *ordinaryLetters(QChar lowerCase)
{
    switch (lowerCase.unicode()) {
    // Unicode has no plain letter and accent for these.
    case u'æ': return "ae";
    case u'đ':
    case u'ð': return "d";
    case u'ħ': return "h";
    case u'ı': return "i";
    case u'ł': return "l";
    case u'ø': return "o";
    case u'œ': return "oe";
    case u'ß': return "ss";
    case u'þ': return "th";
    // "Xi'an" is also written "Xian", and "St. Louis" "St Louis". The codes are of other apostrophes.
    case u'.':
    case u'\'':
    case u'`':
    case u'\u2018':
    case u'\u2019':
    case u'\u02bc':
    case u'\u05f3': return "";
    default: break;
    }
    // Copied names can have invisible characters.
    if (lowerCase.isMark() || lowerCase.category() == QChar::Other_Format)
        return "";
    return lowerCase.isPunct() ? " " : nullptr;
}

QString folded(const QString &text)
{
    QString letters;
    letters.reserve(text.size());
    // Decomposition turns "é" into "e" and a mark. Looking up the lower-case form lets the table
    // serve capitals too: "Øresund" becomes "oresund".
    for (const QChar letter : text.normalized(QString::NormalizationForm_KD)) {
        if (const char *ordinary = ordinaryLetters(letter.toLower()))
            letters += QLatin1StringView(ordinary);
        else
            letters += letter;
    }
    // Punctuation has become spaces by now, so "A - B" ends as "a b".
    return letters.toCaseFolded().simplified();
}

QStringList foldedFromEachWord(const QString &text)
{
    const auto isInWord = [](QChar c) { return c.isLetterOrNumber() || c.isMark(); };
    QStringList endings{folded(text)};
    // "New York City" gives "new york city", "york city" and "city". Words are found in the
    // unfolded text because folding removes the punctuation between them.
    for (qsizetype at = 1; at < text.size(); ++at) {
        if (isInWord(text[at]) && !isInWord(text[at - 1]))
            endings += folded(text.sliced(at));
    }
    return endings;
}

bool isInteger(const QString &text)
{
    // Signs and decimal points fail, and an empty text passes.
    return std::ranges::all_of(text, [](QChar c) { return c.isDigit(); });
}

std::optional<QString> stringURLDecode(const QString &text)
{
    static const QRegularExpression brokenEscape("%(?![0-9A-Fa-f]{2})");
    QStringDecoder decoder(QStringDecoder::Utf8, QStringDecoder::Flag::Stateless);
    // Decoding happens on the conversion to QString, so hasError() must be asked afterwards. "%FF"
    // isn't valid UTF-8 and gives nullopt.
    const QString decoded = decoder(QByteArray::fromPercentEncoding(text.toUtf8()));
    return decoder.hasError() || text.contains(brokenEscape) ? std::nullopt : std::optional(decoded);
}

QMap<QString, QString> parsedURLParams(const QString &query)
{
    QMap<QString, QString> parameters;
    for (const QString &piece : query.split('&')) {
        // Only the first equals sign splits, so "a=b=c" gives "b=c" for a.
        const qsizetype equals = piece.indexOf('=');
        if (equals < 0)
            continue;
        const QString key = piece.left(equals);
        // The last occurrence wins, even a broken one: "a=1&a=%zz" leaves no a.
        if (const auto value = stringURLDecode(piece.mid(equals + 1)))
            parameters.insert(key, *value);
        else
            parameters.remove(key);
    }
    return parameters;
}
