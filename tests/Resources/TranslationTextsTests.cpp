#include "Platform/Storage/FileWriting.h"

#include <gtest/gtest.h>

#include <QDirIterator>
#include <QJsonDocument>
#include <QJsonObject>
#include <QRegularExpression>
#include <QSet>

namespace {

// By tag, the forms of the text.
using Texts = QMap<QString, QMap<QString, QString>>;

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
            QMap<QString, QString> &forms = texts[text.key()];
            if (text->isString())
                forms.insert("other", text->toString());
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
            code.remove(QRegularExpression("^\\s*//.*$", QRegularExpression::MultilineOption));
            visit(file, code);
        }
    }
}

// The platform looks its strings up by their English text.
QString systemTag(const QString &english)
{
    return "system_" + english.toLower().replace(' ', '_');
}

QList<TagInCode> tagsInCode()
{
    static const QRegularExpression tag(
        R"re("([^"\n]+)"_tag\b|\b(?:(?:translat|pluraliz)ed(?:StringForTag|TranslationForTag)|barButton)\(\s*"([^"\n]+)")re"
        R"re(|\b(?:showTranslation|setAccessibilityText)\([^";]*,\s*"([^"\n]+)")re");
    static const QRegularExpression word(R"re(\bsystem(?:Text|Word)\("([^"\n]+)")re");
    QList<TagInCode> tags;
    visitCode([&](const QString &file, const QString &code) {
        for (auto matches = word.globalMatch(code); matches.hasNext();)
            tags.append({systemTag(matches.next().captured(1)), file});
        for (auto matches = tag.globalMatch(code); matches.hasNext();) {
            const QRegularExpressionMatch match = matches.next();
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
            EXPECT_FALSE(arguments.contains('"'))
                << qPrintable(file) << ": write the whole tag, \"...\"_tag, in place of " << qPrintable(arguments);
        }
    });
}

TEST(TranslationTexts, EveryLanguageHasEveryEnglishTag)
{
    const QStringList englishTags = textsIn("en").keys();
    ASSERT_FALSE(englishTags.isEmpty());
    for (const QString &language : languages()) {
        // A regional variant lists only what differs from its language, unless it uses another script.
        const bool usesBaseLanguage = language != "zh-tw";
        Texts texts = textsIn(language);
        if (usesBaseLanguage)
            texts.insert(textsIn(language.section('-', 0, 0)));
        for (const QString &tag : englishTags)
            EXPECT_TRUE(texts.contains(tag)) << qPrintable(language + " lacks " + tag);
    }
}

// The names of facilities and places, from which the databases are generated, and the texts of the stand-in servers.
TEST(TranslationTexts, EveryTableHasAColumnForEveryLanguage)
{
    int tables = 0;
    for (const char *folder : {SOURCES "/tools/places/facts", SOURCES "/tools/servers/Methods"}) {
        QDirIterator files(folder, {"*.tsv"}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext()) {
            const QString file = files.next();
            const QStringList columns = QString::fromUtf8(readFile(file)).section('\n', 0, 0).split('\t');
            if (!columns.contains("de"))
                continue; // isn't translated
            ++tables;
            for (const QString &language : languages()) {
                EXPECT_TRUE(language.startsWith("en") || columns.contains(language))
                    << qPrintable(file + " lacks " + language);
            }
        }
    }
    EXPECT_GT(tables, 10);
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
                EXPECT_TRUE(QRegularExpression("^(\\*?\\d+|zero|one|two|few|many|other)$").match(form).hasMatch())
                    << qPrintable(language + ' ' + tag + ' ' + form);
                if (formsOfOneNumber.contains(form))
                    continue;
                EXPECT_EQ(placeholders(text), placeholders(english[tag]["other"])) << qPrintable(language + ' ' + tag);
            }
        }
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
            used << text << "clear_urgency_" + text << systemTag(text);
        }
    });
    for (const QString &tag : textsIn("en").keys()) {
        // These are named by the attractions' property list and by the code of the airline.
        const bool isNamedByData = tag.startsWith("attractions_venue_") || tag.startsWith("bb_airline_");
        EXPECT_TRUE(isNamedByData || used.contains(tag)) << qPrintable(tag);
    }
}
