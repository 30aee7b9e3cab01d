/*
 * Compares the translation files with English, with the source code and with the other places that
 * have to know a language. textsIn() and translatedTables() read the translations, while
 * visitCode() hands over each source file without its comment lines, so that patterns can find the
 * tags in it. Small predicates examine the databases, keyboards, sorting and launcher entry for
 * one language. The tests combine these, mostly collecting problems into messages that say what to
 * add and where.
 */
#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/IcuText.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/ApplicationDouble.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/SqliteDatabase.h"
#include "Platform/TextInput/Keyboard/KeyboardLanguage.h"

#include <gtest/gtest.h>

#include <QDirIterator>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <QSet>

#include <unicode/ulocdata.h>
#include <unicode/uniset.h>
#include <unicode/usetiter.h>

namespace {

// By tag, the forms of the text.
using Texts = QMap<QString, QMap<QString, QString>>;

// Merges all JSON files in the folder of the language. A tag may occur in only one of them, as a
// second file would add its forms to those of the first.
Texts textsIn(const QString &language)
{
    Texts texts;
    QDirIterator files(QStringLiteral(SOURCES "/resources/translations/") + language, {"*.json"}, QDir::Files);
    while (files.hasNext()) {
        const QString file = files.next();
        QJsonParseError error;
        const QJsonObject read = QJsonDocument::fromJson(readFile(file), &error).object();
        EXPECT_EQ(error.error, QJsonParseError::NoError) << qPrintable(file) << error.offset;
        for (auto text = read.begin(); text != read.end(); ++text) {
            EXPECT_FALSE(texts.contains(text.key())) << qPrintable(file) << " repeats " << qPrintable(text.key());
            // This creates the entry even if the value is neither a string nor an object. Such a
            // tag then has no forms, and the check for "other" reports it.
            QMap<QString, QString> &forms = texts[text.key()];
            if (text->isString())
                forms.insert("other", text->toString());
            // A plain string converts to an empty object, so this loop adds nothing to the form
            // stored above.
            for (const auto &[form, value] : text->toObject().toVariantMap().asKeyValueRange())
                forms.insert(form, value.toString());
        }
    }
    return texts;
}

QStringList languages()
{
    return QDir(SOURCES "/resources/translations").entryList(QDir::Dirs | QDir::NoDotAndDotDot);
}

// Sorted and without repetitions, because a translation may change the order or use a value twice:
// "$2@, $1d, $2@" gives "$1d $2@".
std::string placeholders(const QString &text)
{
    static const QRegularExpression placeholder(R"re(\$[1-9][@df]|%[.]?\d?[@df]|\$\{\w+\})re");
    QStringList found;
    for (auto matches = placeholder.globalMatch(text); matches.hasNext();)
        found << matches.next().captured();
    found.removeDuplicates();
    found.sort();
    return found.join(' ').toStdString();
}

QStringList missingTexts(const QString &language)
{
    // A regional variant lists only what differs from its language, unless it uses another script.
    const bool usesBaseLanguage = language != "zh-tw";
    Texts texts = textsIn(language);
    // Takes what precedes the hyphen, so "pt-br" is completed with the texts of "pt". A language
    // without a hyphen just reads its own texts again. Only the tags matter here, not which text
    // wins.
    if (usesBaseLanguage)
        texts.insert(textsIn(language.section('-', 0, 0)));
    QStringList tags = textsIn("en").keys();
    tags.removeIf([&texts](const QString &tag) { return texts.contains(tag); });
    if (tags.isEmpty())
        return {};
    // Keeps the message short for a new language: seven missing texts are reported as their
    // number, the first five tags and "...".
    constexpr int most = 5;
    const QString others = tags.size() > most ? ", ..." : "";
    return {QString("%1 texts: %2%3")
                .arg(tags.size())
                .arg(tags.first(std::min<qsizetype>(tags.size(), most)).join(", "), others)};
}

// By file, the names of facilities and places, from which the databases are generated, and the texts of the stand-in
// servers. The first row names the columns.
QMap<QString, QList<QStringList>> translatedTables()
{
    QMap<QString, QList<QStringList>> tables;
    for (const char *folder : {"tools/places/facts", "tools/servers/Methods"}) {
        QDirIterator files(QString(SOURCES "/") + folder, {"*.tsv"}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QString file = files.next();
            QList<QStringList> rows;
            // A line break at the end of the file leaves a last row with a single empty cell, and
            // rows may be shorter than the first. Read the cells with value(), which returns an
            // empty string beyond the end.
            for (const QString &line : QString::fromUtf8(readFile(file)).split('\n'))
                rows += line.split('\t');
            // Only translated tables have a German column; the others are skipped. Splitting
            // yields at least one row even for an empty file, so first() is valid.
            if (rows.first().contains("de"))
                tables.insert(QDir(SOURCES).relativeFilePath(file), rows);
        }
    }
    // Notices when the folders have moved. Otherwise the tests that go through these tables would
    // have nothing to check.
    EXPECT_GT(tables.size(), 10);
    return tables;
}

QStringList tablesWithout(const QString &language)
{
    QStringList missing;
    for (const auto &[file, rows] : translatedTables().asKeyValueRange()) {
        // The column has to match exactly. Unlike in missingTexts(), a regional variant cannot
        // rely on the column of its base language. English and its variants need none.
        if (!language.startsWith("en") && !rows.first().contains(language))
            missing += "a column in " + file;
    }
    return missing;
}

bool isInDatabase(const QString &language)
{
    SqliteDatabase database;
    EXPECT_FALSE(database.open(RESOURCES "/databases/all.db", SqliteDatabase::ReadOnly));
    return !database.rows("SELECT 1 FROM hotelfacilitytypes_i18n WHERE languagecode = ?", QVariantList{language})
                .isEmpty();
}

// As in an address book: "A", "B", ...
QStringList indexLetters(const LanguageCode &language)
{
    UErrorCode status = U_ZERO_ERROR;
    // Qt's BCP 47 name turns the app's code into one that ICU understands. The local pointers
    // close both ICU objects on return.
    const icu::LocalULocaleDataPointer data(ulocdata_open(qPrintable(QLocale(language.code()).bcp47Name()), &status));
    const icu::LocalUSetPointer set(ulocdata_getExemplarSet(data.getAlias(), nullptr, 0, ULOCDATA_ES_INDEX, &status));
    QStringList letters;
    // The set can contain strings as well as single characters, and getString() returns either, so
    // letters written with two characters are included.
    for (icu::UnicodeSetIterator each(*icu::UnicodeSet::fromUSet(set.getAlias())); each.next();)
        letters += fromUnicodeString(each.getString());
    return letters;
}

// Joins the keys of all layouts for the language, along with the alternatives that each key
// offers, and looks for every index letter among them.
bool hasKeyboard(const LanguageCode &language)
{
    if (language.isJapaneseOrChinese()) // typed in romanised form
        return true;
    QString keys;
    for (const KeyboardLanguage *layout : KeyboardLanguage::forLanguage(language.code())) {
        for (const char16_t *row : layout->rows)
            keys += QString::fromUtf16(row);
    }
    // Goes through a copy, because the loop appends to the string.
    for (const QChar key : QString(keys))
        keys += alternativesOf(key);
    // The index letters are capitals, while the rows are compared in lower case.
    return std::ranges::all_of(indexLetters(language),
                               [&](const QString &letter) { return keys.contains(letter.toLower()); });
}

bool isSortedByItsLetters(const LanguageCode &language)
{
    if (language.isTraditionalChinese()) // sorted by strokes
        return true;
    // alphabeticSections() takes no language, so the current one has to be set first. It stays set
    // afterwards, and code that runs later must not count on the earlier one.
    ResvanaI18N::setCurrentLanguageCode(language);
    return std::ranges::all_of(indexLetters(language), [](const QString &letter) {
        // Each letter on its own has to head a section of its own. If "Å" were filed under "A" in
        // a language that lists both, the title would differ.
        return alphabeticSections({letter}).front().title == letter;
    });
}

bool isNamedInLauncher(const QString &language)
{
    // Desktops write "zh_CN" and "zh_TW".
    const QString locale = language == "zh" ? "zh_CN" : QString(language).replace("-tw", "_TW");
    // English needs no entry with a language, since the plain Name key of a desktop file is the
    // default.
    return language.startsWith("en")
        || readFile(SOURCES "/resources/launcher/resvana.desktop").contains("Name[" + locale.toUtf8() + ']');
}

struct TagInCode
{
    QString tag;
    QString file;
};

template <class Visit>
void visitCode(Visit visit)
{
    for (const char *folder : {SOURCES "/src", SOURCES "/Submodules"}) {
        QDirIterator files(folder, {"*.h", "*.cpp"}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QString file = files.next();
            QString code = readFile(file);
            // Removes lines that consist of a comment only, so that a tag mentioned there does not
            // count as used. Comments behind code remain. The multiline option makes the anchors
            // match at every line.
            code.remove(QRegularExpression("^\\s*//.*$", QRegularExpression::MultilineOption));
            visit(file, code);
        }
    }
}

// The platform looks its strings up by their English text.
QString systemTag(const QString &english)
{
    // "Select All" becomes "system_select_all".
    return "system_" + english.toLower().replace(' ', '_');
}

QList<TagInCode> tagsInCode()
{
    // Three ways to write a tag: a literal with the suffix _tag, the first argument of the listed
    // functions, and a literal after a comma in the last two. Each way has its own capture group.
    static const QRegularExpression tag(
        R"re("([^"\n]+)"_tag\b|\b(?:(?:translat|pluraliz)ed(?:StringForTag|TranslationForTag)|barButton)\(\s*"([^"\n]+)")re"
        R"re(|\b(?:showTranslation|setAccessibilityText)\([^";]*,\s*"([^"\n]+)")re");
    // These calls contain the English text instead of a tag, so systemTag() has to convert it.
    static const QRegularExpression word(R"re(\bsystem(?:Text|Word)\("([^"\n]+)")re");
    QList<TagInCode> tags;
    visitCode([&](const QString &file, const QString &code) {
        for (auto matches = word.globalMatch(code); matches.hasNext();)
            tags.append({systemTag(matches.next().captured(1)), file});
        for (auto matches = tag.globalMatch(code); matches.hasNext();) {
            const QRegularExpressionMatch match = matches.next();
            // Only the group of the alternative that matched has captured something, and it is the
            // last one: a tag in a call to barButton() is in group 2.
            tags.append({match.captured(match.lastCapturedIndex()), file});
        }
    });
    return tags;
}

} // namespace

TEST(TranslationTexts, EveryTagInTheCodeHasAnEnglishText)
{
    const Texts english = textsIn("en");
    const QList<TagInCode> tags = tagsInCode();
    // If a renamed function or folder made the patterns miss nearly everything, the loop below
    // would have little or nothing to complain about.
    EXPECT_GT(tags.size(), 100);
    for (const TagInCode &tag : tags)
        EXPECT_TRUE(english.contains(tag.tag)) << qPrintable(tag.tag) << " in " << qPrintable(tag.file);
}

// Elsewhere the compiler enforces literal tags. The test above would miss a concatenated tag.
TEST(TranslationTexts, TagsAreNotConcatenated)
{
    static const QRegularExpression call(R"re(\b(?:pluralizedT|t)ranslationForTag\(([^;]*);)re");
    visitCode([](const QString &file, const QString &code) {
        if (file.contains("/Core/Localization/"))
            return;
        for (auto matches = call.globalMatch(code); matches.hasNext();) {
            const QString arguments = matches.next().captured(1);
            // Arguments without a quotation mark pass, such as a variable that already holds a
            // tag. Any literal among them is reported, joined to something or not.
            EXPECT_FALSE(arguments.contains('"'))
                << qPrintable(file) << ": write the whole tag, \"...\"_tag, in place of " << qPrintable(arguments);
        }
    });
}

// For a new folder in resources/translations, one message with everything that is missing there and elsewhere.
TEST(TranslationTexts, EveryLanguageIsComplete)
{
    ApplicationServices::plugIn(std::make_shared<ApplicationDouble>());
    for (const QString &language : languages()) {
        // Everything is collected before the only expectation, so one gap does not hide the next.
        QStringList missing = missingTexts(language) + tablesWithout(language);
        if (!isInDatabase(language))
            missing += "its rows in the databases: run \"npm run places\" in tools/places";
        const LanguageCode code(language);
        if (std::ranges::find(LanguageCode::languageNames(), language, &LanguageCode::Name::code)
            == LanguageCode::languageNames().end())
            missing += "its name in LanguageCode::languageNames()";
        // Qt's locale data serves as the reference for the direction, and below for the script.
        if (code.isRTLLanguage() != (QLocale(language).textDirection() == Qt::RightToLeft))
            missing += "its direction in LanguageCode::isRTLLanguage()";
        // A language in another script has to be marked as non-Latin and must not count as
        // alphabetic. Nothing is checked for languages in Latin script.
        if (QLocale(language).script() != QLocale::LatinScript && (!code.isNonLatin() || code.isAlphabetic()))
            missing += "its script in LanguageCode::isAlphabetic()";
        if (!hasKeyboard(code))
            missing += "its letters in KeyboardLanguage.cpp";
        if (!isSortedByItsLetters(code))
            missing += "its alphabetical order; see localeForLanguageCode()";
        if (!isNamedInLauncher(language))
            missing += "its names in resources/launcher/resvana.desktop";
        EXPECT_TRUE(missing.isEmpty()) << qPrintable(language + " lacks\n  " + missing.join("\n  "));
    }
}

TEST(TranslationTexts, TranslationsHaveTheEnglishPlaceholders)
{
    const Texts english = textsIn("en");
    const QStringList formsOfOneNumber{"0", "zero", "one", "two"}; // these forms may omit the number
    for (const QString &language : languages()) {
        const Texts texts = textsIn(language);
        for (const auto &[tag, forms] : texts.asKeyValueRange()) {
            EXPECT_TRUE(english.contains(tag)) << qPrintable(language + ": unknown tag " + tag);
            EXPECT_TRUE(forms.contains("other")) << qPrintable(language + ' ' + tag);
            for (const auto &[form, text] : forms.asKeyValueRange()) {
                // The name of a form is a number, optionally after an asterisk, or one of the six
                // plural categories, such as "few". A misspelt category is reported here.
                EXPECT_TRUE(QRegularExpression("^(\\*?\\d+|zero|one|two|few|many|other)$").match(form).hasMatch())
                    << qPrintable(language + ' ' + tag + ' ' + form);
                const bool omitsName = language == "he" && tag == "lu_product_you_are_lumaro";
                if (formsOfOneNumber.contains(form) || omitsName)
                    continue;
                // The reference is the English "other" form whatever the form of the translation,
                // since English lacks some forms, such as "few". For an unknown tag, reported
                // above, the reference is an empty text.
                EXPECT_EQ(placeholders(text), placeholders(english[tag]["other"])) << qPrintable(language + ' ' + tag);
            }
        }
    }
}

// An ordinary space would let a line begin with the mark.
TEST(TranslationTexts, FrenchMarksFollowNonBreakingSpaces)
{
    // Finds an ordinary space after an opening guillemet, or before a closing one or a colon,
    // semicolon, question or exclamation mark.
    static const QRegularExpression ordinarySpace("« | [:;?!»]");
    for (const auto &[tag, forms] : textsIn("fr").asKeyValueRange()) {
        for (const QString &text : forms)
            EXPECT_FALSE(text.contains(ordinarySpace)) << qPrintable(tag + ": " + text);
    }
    for (const auto &[file, rows] : translatedTables().asKeyValueRange()) {
        // Without a French column this is -1, and value() then returns an empty string for each
        // row. EveryLanguageIsComplete reports the missing column.
        const qsizetype french = rows.first().indexOf("fr");
        for (const QStringList &row : rows)
            EXPECT_FALSE(row.value(french).contains(ordinarySpace)) << qPrintable(file + ": " + row.value(french));
    }
}

TEST(TranslationTexts, EveryEnglishTextIsUsed)
{
    // Some functions take a tag as a plain string.
    static const QRegularExpression literal(R"re("((?:[^"\\\n]|\\.)*)")re");
    QSet<QString> used;
    visitCode([&](const QString &, const QString &code) {
        for (auto matches = literal.globalMatch(code); matches.hasNext();) {
            const QString text = matches.next().captured(1);
            // Some tags do not appear in the code as such, so each literal also counts in its two
            // derived spellings: "Done" covers "system_done" too. An equal literal is enough, even
            // if it serves another purpose.
            used << text << "clear_urgency_" + text << systemTag(text);
        }
    });
    for (const QString &tag : textsIn("en").keys()) {
        // These are named by the attractions' property list and by the code of the airline.
        const bool isNamedByData = tag.startsWith("attractions_venue_") || tag.startsWith("bb_airline_");
        EXPECT_TRUE(isNamedByData || used.contains(tag)) << qPrintable(tag);
    }
}
