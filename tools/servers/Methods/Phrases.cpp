/*
 * Supplies the server's texts and writes numbers, prices, days and times in the user's language.
 * The texts come from tables in the resources, which are read once on first use and then shared by
 * all lookups. phrase() finds a tag's text and fills in its placeholders; translatedPhrase() goes
 * the other way, from a finished text back to its entry and on to another language. Numbers and
 * dates are formatted by Qt or ICU, with adjustments so that Arabic gets Western digits.
 */
#include "servers/Methods/Phrases.h"

#include "FoundationExtensions/HebrewPrefix.h"

#include <QDirIterator>
#include <QFile>
#include <QHash>
#include <QLocale>
#include <QRegularExpression>

#include <algorithm>

#include <unicode/numberformatter.h>
#include <unicode/ucurr.h>

namespace {

using Translations = QHash<QString, QString>; // by language

// The first line names the language of each column, and the first column holds the tags. A damaged
// table ends the program, so mistakes show on first use instead of as missing texts.
void readPhrases(const QString &path, QHash<QString, Translations> &phrases)
{
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly))
        qFatal("Can't read %s", qPrintable(path));
    const QStringList languages = QString::fromUtf8(file.readLine().trimmed()).split(u'\t');
    // Only line feeds separate the rows, and rows aren't trimmed: a carriage return would end up
    // in the last column's text.
    for (const QString &line : QString::fromUtf8(file.readAll()).split(u'\n', Qt::SkipEmptyParts)) {
        const QStringList texts = line.split(u'\t');
        // The map is shared by all tables, so a tag must be unique across all of them, not just
        // within its own.
        if (texts.size() != languages.size() || phrases.contains(texts[0]))
            qFatal("%s: %s is a duplicate or has the wrong number of columns", qPrintable(path), qPrintable(texts[0]));
        Translations &translations = phrases[texts[0]];
        for (qsizetype i = 1; i < texts.size(); ++i) {
            // The missing entry is what makes textIn() go on to the next language. An empty string
            // stored here would be found and returned.
            if (!texts[i].isEmpty()) // else as in the base language
                translations.insert(languages[i], texts[i]);
        }
    }
}

const QHash<QString, Translations> &phrases()
{
    static const QHash<QString, Translations> phrases = [] {
        QHash<QString, Translations> all;
        QDirIterator files(":/servers/Methods", {"phrases.tsv"}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext())
            readPhrases(files.next(), all);
        return all;
    }();
    return phrases;
}

} // namespace

const QStringList &phraseLanguages()
{
    static const QStringList languages = [] {
        QSet<QString> found;
        for (const Translations &translations : phrases())
            found += QSet(translations.keyBegin(), translations.keyEnd());
        // English is taken out before sorting so that it can be put first without appearing twice.
        found.remove("en");
        QStringList sorted(found.begin(), found.end());
        sorted.sort();
        return QStringList("en") + sorted;
    }();
    return languages;
}

static QString textIn(const QString &language, const Translations &translations)
{
    // For "zh-TW" this tries "zh-tw", "zh" and "en". The keys are the column headings as written,
    // so a variant's heading must be in lower case to be found.
    for (const QString &each : {language.toLower(), language.section(u'-', 0, 0), QStringLiteral("en")}) {
        if (const auto found = translations.find(each); found != translations.end())
            return *found;
    }
    return {};
}

// Copies the text piece by piece. Inserted values aren't searched again, so braces within a value
// stay as they are. A placeholder without a value is dropped.
static QString filledIn(const QString &text, const std::vector<std::pair<QString, QString>> &values)
{
    QString filled;
    qsizetype at = 0;
    while (at < text.size()) {
        const qsizetype open = text.indexOf(u'{', at);
        // Searching from the opening brace ignores a stray closing brace before it. An unclosed
        // placeholder ends the loop and is copied as plain text.
        const qsizetype close = text.indexOf(u'}', open);
        if (open < 0 || close < 0)
            break;
        const QStringView name = QStringView(text).sliced(open + 1, close - open - 1);
        const auto value = std::ranges::find_if(values, [&](const auto &each) { return name == each.first; });
        // The text before the placeholder has to be added first, because appendValue() is given
        // everything written so far.
        filled += QStringView(text).sliced(at, open - at);
        if (value != values.end())
            appendValue(filled, value->second);
        at = close + 1;
    }
    filled += QStringView(text).sliced(at);
    return filled;
}

// A Latin name would draw the number after it to its side: "Porta del Lago: 5 דק׳". The application removes isolates
// from responses, but not marks.
static QString endedInReadingDirection(const QString &value, const QString &language)
{
    constexpr QChar rightToLeftMark(0x200F);
    const bool isRightToLeft = QLocale(language).textDirection() == Qt::RightToLeft;
    const bool hasLatin =
        std::ranges::any_of(value, [](QChar character) { return character.direction() == QChar::DirL; });
    // The mark goes only after values with Latin letters, and only in languages written from right
    // to left.
    return isRightToLeft && hasLatin ? value + rightToLeftMark : value;
}

QString phrase(const QString &tag, const QString &language, PhraseValues values)
{
    std::vector<std::pair<QString, QString>> ordered;
    for (const auto &[name, value] : values)
        ordered.emplace_back(name, endedInReadingDirection(value, language));
    // An unknown tag has no translations, so the result is an empty string.
    return filledIn(textIn(language, phrases().value(tag)), ordered);
}

std::optional<QString> translatedPhrase(const QString &text, const QString &language)
{
    // QRegularExpression::escape() puts a backslash before each brace but leaves letters, digits
    // and underscores alone, so the names can still be read from the escaped text.
    static const QRegularExpression placeholder(R"(\\\{(\w+)\\\})"); // in an escaped text
    for (const Translations &translations : phrases()) {
        for (const QString &known : translations) {
            if (known == text)
                return textIn(language, translations);
            // A text that starts with a placeholder could match anything.
            const qsizetype start = known.indexOf(u'{');
            // Comparing the fixed beginning first also avoids building a regular expression for
            // texts that can't match.
            if (start <= 0 || !text.startsWith(QStringView(known).first(start)))
                continue;
            QString pattern = QRegularExpression::escape(known);
            std::vector<std::pair<QString, QString>> values;
            // The names have to be collected before the next step replaces them. Their order is
            // that of the capture groups.
            for (auto names = placeholder.globalMatch(pattern); names.hasNext();)
                values.emplace_back(names.next().captured(1), QString());
            // "Pay {price} now" matches "Pay 5 now" and captures "5" as the price.
            pattern.replace(placeholder, QStringLiteral("(.+)"));
            const auto match = QRegularExpression(QRegularExpression::anchoredPattern(pattern)).match(text);
            if (!match.hasMatch())
                continue;
            // Group 0 is the whole match, so the values start at group 1. They are inserted as
            // captured: a price keeps the format of the original language.
            for (size_t index = 0; index < values.size(); ++index)
                values[index].second = match.captured(int(index) + 1);
            return filledIn(textIn(language, translations), values);
        }
    }
    return std::nullopt;
}

QString joinedSentences(const QStringList &sentences, const QString &language)
{
    // Comparing only the beginning includes variants such as "zh-tw".
    const bool hasWordSpaces = !language.startsWith("ja") && !language.startsWith("zh");
    return sentences.join(hasWordSpaces ? QStringLiteral(" ") : QString());
}

QString currencyName(const QString &code, const QString &language)
{
    int32_t length = 0;
    UErrorCode error = U_ZERO_ERROR;
    // For a code that ICU doesn't know, the name is the code itself. The result isn't owned here,
    // and QString copies it.
    const UChar *name = ucurr_getName(reinterpret_cast<const UChar *>(code.utf16()), language.toUtf8(), UCURR_LONG_NAME,
                                      nullptr, &length, &error);
    return QString(reinterpret_cast<const QChar *>(name), length);
}

// The application writes Arabic with Western digits, and one text must not mix the two kinds.
static QString withWesternDigits(QString text)
{
    for (QChar &character : text) {
        if (character.isDigit())
            character = QChar(u'0' + character.digitValue());
    }
    // Arabic has its own decimal and thousands separators, which would look wrong between Western
    // digits.
    return text.replace(u'\u066B', u'.').replace(u'\u066C', u',');
}

QString phraseForNumber(double number, int decimals, const QString &language)
{
    return withWesternDigits(QLocale(language).toString(number, 'f', decimals));
}

static bool isArabic(const QString &language)
{
    return language.startsWith(u"ar");
}

// After Arabic letters, a Western number would be separated from its percent or currency sign without the mark.
static QString keptWithSign(const icu::UnicodeString &text, const QString &language)
{
    constexpr QChar rightToLeftMark(0x200F);
    // ICU's buffer needn't end with a null character, so the length is passed along.
    const QString written = QString::fromUtf16(text.getBuffer(), text.length());
    return isArabic(language) ? rightToLeftMark + written : written;
}

QString phraseForPercent(int percentage, const QString &language)
{
    UErrorCode error = U_ZERO_ERROR;
    // English formatting gives Arabic texts Western digits and a plain percent sign.
    const icu::Locale locale(isArabic(language) ? "en" : qPrintable(language));
    const auto text = icu::number::NumberFormatter::withLocale(locale)
                          .unit(icu::MeasureUnit::getPercent())
                          .formatInt(percentage, error)
                          .toString(error);
    return keptWithSign(text, language);
}

QString phraseForPrice(double amount, const QString &currency, const QString &language)
{
    // Like the application's prices, also in Arabic.
    const bool isEnglish = language == u"en" || isArabic(language);
    const std::string locale = isEnglish ? "en-GB" : language.toStdString();
    // Whole amounts have no decimals and others always two: in English, 120 pounds are "£120" and
    // 99.5 are "£99.50". This replaces the currency's usual number of decimals.
    const int digits = amount == std::floor(amount) ? 0 : 2;
    UErrorCode error = U_ZERO_ERROR;
    const auto price = icu::number::NumberFormatter::withLocale(icu::Locale::forLanguageTag(locale, error))
                           .unit(icu::CurrencyUnit(currency.toStdU16String().c_str(), error))
                           .precision(icu::number::Precision::fixedFraction(digits))
                           .formatDouble(amount, error)
                           .toString(error);
    return keptWithSign(price, language);
}

// QLocale reads "en" as American English, which the application calls "en-us".
static QLocale localeFor(const QString &language)
{
    return QLocale(language == u"en" ? QStringLiteral("en-GB") : language);
}

QString phraseForDay(QDate day, const QString &language)
{
    return withWesternDigits(localeFor(language).toString(day, QLocale::LongFormat));
}

QString phraseForTime(QTime time, const QString &language)
{
    // With British conventions, "en" gets a 24-hour clock, while "en-us" keeps AM and PM.
    const QLocale locale = localeFor(language);
    // Traditional Chinese names the part of the day with the field "B", which Qt writes as a letter.
    const QString format = locale.timeFormat(QLocale::ShortFormat).replace(u'B', QStringLiteral("AP"));
    return withWesternDigits(locale.toString(time, format));
}
