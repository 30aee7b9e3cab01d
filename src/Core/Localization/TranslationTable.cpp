/*
 * Reads the texts of one language from JSON files into a hash and finds the form that a number
 * needs. load() creates the table, lets read() add each file and returns it as const, so lookups
 * cannot change it. exception() only reports forms that differ from the default; on a null result
 * the caller falls back to text().
 */
#include "Core/Localization/TranslationTable.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QDir>
#include <QJsonDocument>
#include <QJsonObject>

#include <unicode/upluralrules.h>

// The plural rules are a C handle from ICU, so the pointer gets uplrules_close as its deleter; a
// plain delete would be wrong for them.
TranslationTable::TranslationTable(const QString &languageCode)
    : pluralRules_(
          [&] {
              UErrorCode status = U_ZERO_ERROR;
              return uplrules_open(languageCode.toLatin1(), &status);
          }(),
          uplrules_close)
{
}

std::shared_ptr<const TranslationTable> TranslationTable::load(const QString &languageCode, const QString &folder)
{
    const QDir files(folder + '/' + languageCode);
    // The constructor is private, which rules out std::make_shared.
    const std::shared_ptr<TranslationTable> table(new TranslationTable(languageCode));
    for (const QString &file : files.entryList({"*.json"}, QDir::Files))
        table->read(files.filePath(file));
    return table->texts_.isEmpty() ? nullptr : table;
}

QString TranslationTable::shippedTexts()
{
    return AppFolders::resources() + "/translations";
}

void TranslationTable::read(const QString &file)
{
    const QJsonObject texts = QJsonDocument::fromJson(readFile(file)).object();
    for (auto text = texts.begin(); text != texts.end(); ++text) {
        Text &read = texts_[text.key()];
        const QJsonObject forms = text->toObject();
        // toObject() yields an empty object for a plain string, which is how a text without forms
        // is told from one with them.
        read.other = forms.isEmpty() ? text->toString() : forms["other"].toString();
        for (auto form = forms.begin(); form != forms.end(); ++form) {
            if (form.key() != "other")
                read.exceptions.emplace_back(form.key(), form->toString());
        }
    }
}

QString TranslationTable::exception(const QString &tag, qint64 number) const
{
    const auto text = texts_.constFind(tag);
    if (text == texts_.end() || text->exceptions.empty())
        return {};

    // Tries the exact number, then ever shorter suffixes, then the language's plural category.
    const QString digits = QString::number(number);
    // For 111 this tries "111", "*11" and "*1", so the longer ending wins. The first pass compares
    // only whole numbers: 21 matches "*1", but 1 itself does not and goes on to its plural
    // category.
    for (qsizetype cut = 0; cut < digits.size(); ++cut) {
        const QStringView ending = QStringView(digits).mid(cut);
        for (const auto &[numbers, exception] : text->exceptions) {
            if (cut == 0 ? numbers == digits : numbers.startsWith('*') && QStringView(numbers).mid(1) == ending)
                return exception;
        }
    }
    std::array<char16_t, 16> category;
    UErrorCode status = U_ZERO_ERROR;
    const int length = uplrules_select(pluralRules_.get(), double(number), category.data(), category.size(), &status);
    for (const auto &[numbers, exception] : text->exceptions) {
        // The category is not read as a terminated string, so its length comes from ICU. "other"
        // is never stored among the exceptions, so that category ends in the null result.
        if (numbers == QStringView(category.data(), length))
            return exception;
    }
    return {};
}
