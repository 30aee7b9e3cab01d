#include "FoundationExtensions/StringUtilities.h"

#include <QRegularExpression>
#include <QStringDecoder>
#include <QTextBoundaryFinder>

#include <algorithm>

QString trim(const QString &text)
{
    const auto isVisible = [](QChar c) { return c != '\t' && c.category() != QChar::Separator_Space; };
    const auto first = std::ranges::find_if(text, isVisible);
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
    QTextBoundaryFinder characters(QTextBoundaryFinder::Grapheme, name);
    return name.left(characters.toNextBoundary()).toUpper();
}

QString joinedNonEmpty(QStringList texts, const QString &separator)
{
    texts.removeAll(QString());
    return texts.join(separator);
}

QString folded(const QString &text)
{
    QString letters = text.normalized(QString::NormalizationForm_KD);
    letters.removeIf([](QChar letter) { return letter.isMark(); });
    // Qt folds letter by letter, but the capital of ß is SS.
    return letters.toCaseFolded().replace(QChar(0xdf), QLatin1StringView("ss"));
}

bool isInteger(const QString &text)
{
    return std::ranges::all_of(text, [](QChar c) { return c.isDigit(); });
}

std::optional<QString> stringURLDecode(const QString &text)
{
    static const QRegularExpression brokenEscape("%(?![0-9A-Fa-f]{2})");
    QStringDecoder decoder(QStringDecoder::Utf8, QStringDecoder::Flag::Stateless);
    const QString decoded = decoder(QByteArray::fromPercentEncoding(text.toUtf8()));
    return decoder.hasError() || text.contains(brokenEscape) ? std::nullopt : std::optional(decoded);
}

QMap<QString, QString> parsedURLParams(const QString &query)
{
    QMap<QString, QString> parameters;
    for (const QString &piece : query.split('&')) {
        const qsizetype equals = piece.indexOf('=');
        if (equals < 0)
            continue;
        const QString key = piece.left(equals);
        if (const auto value = stringURLDecode(piece.mid(equals + 1)))
            parameters.insert(key, *value);
        else
            parameters.remove(key);
    }
    return parameters;
}
