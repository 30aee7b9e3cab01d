#pragma once

#include <QHash>
#include <QString>

#include <memory>
#include <vector>

struct UPluralRules;

// The texts of one language by tag, from the files in its folder. A text that depends on a number is an object of its
// forms: "other" and, where they differ, those of the language's plural categories ("one", "few"), of single numbers
// ("0") and of numbers that end alike ("*1").
class TranslationTable
{
public:
    // Null if the language has no translations.
    static std::shared_ptr<const TranslationTable> load(const QString &languageCode,
                                                        const QString &folder = shippedTexts());
    static QString shippedTexts();

    // Null when there is none.
    QString text(const QString &tag) const { return texts_.value(tag).other; }
    bool contains(const QString &tag) const { return texts_.contains(tag); }
    // Null if the number uses the default form.
    QString exception(const QString &tag, qint64 number) const;

private:
    struct Text
    {
        QString other;
        std::vector<std::pair<QString, QString>> exceptions;
    };

    explicit TranslationTable(const QString &languageCode);
    void read(const QString &file);

    QHash<QString, Text> texts_;
    const std::shared_ptr<const UPluralRules> pluralRules_;
};
