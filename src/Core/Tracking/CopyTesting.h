#pragma once

#include <QHash>
#include <QVariantMap>

#include <functional>
#include <memory>
#include <shared_mutex>
#include <string>

// What copy testing needs of others: its server, and a place to keep what the server said.
class CopyTestingSource
{
public:
    virtual ~CopyTestingSource() = default;

    // The answer has "last_change" (a time) and "tags", a list of "tag", "text", "experiment" ("no_exp" when everybody
    // gets the text) and "variant". One that failed is empty.
    virtual void requestOverrides(const QString &language, std::function<void(const QVariantMap &)> completion) = 0;
    // By language, the last answer.
    virtual QVariantMap savedOverrides() = 0;
    virtual void saveOverrides(const QVariantMap &overrides) = 0;
};

// Texts that the server tries out in place of translations.
class CopyTesting
{
public:
    static CopyTesting &instance();

    void setSource(std::shared_ptr<CopyTestingSource> source);
    void setLanguage(const QString &languageCode);
    // The text for a translation tag, with the exposure to its experiment recorded; null when the translation stands.
    // From any thread.
    QString getCopy(const QString &tag) const;
    // Fetches the texts of the current language when the server changed them after what is known here.
    void checkUpdateRequiredSince(qint64 lastChange);

private:
    struct Copy
    {
        QString text;
        std::string experiment; // empty: everybody gets the text
    };

    void takeOver(const QString &language, const QVariantMap &response);
    void apply();

    // Main thread.
    std::shared_ptr<CopyTestingSource> source_;
    QVariantMap overrides_;
    QString language_;

    mutable std::shared_mutex mutex_;
    QHash<QString, Copy> copies_;
};
