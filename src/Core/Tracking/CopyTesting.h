#pragma once

#include <QHash>
#include <QVariantMap>

#include <functional>
#include <memory>
#include <shared_mutex>
#include <string>

// The server and storage interface for copy testing.
class CopyTestingSource
{
public:
    virtual ~CopyTestingSource() = default;

    // The response has "last_change" (a time) and "tags", a list of "tag", "text", "experiment" ("no_exp" if all users
    // get the text) and "variant". It is empty on failure.
    virtual void requestOverrides(const QString &language, std::function<void(const QVariantMap &)> completion) = 0;
    // The last response for each language.
    virtual QVariantMap savedOverrides() = 0;
    virtual void saveOverrides(const QVariantMap &overrides) = 0;
};

// Server-provided experimental replacements for translations.
class CopyTesting
{
public:
    static CopyTesting &instance();

    void setSource(std::shared_ptr<CopyTestingSource> source);
    void setLanguage(const QString &languageCode);
    // The replacement for a tag, or null if there is none. Records the exposure. Thread-safe.
    QString getCopy(const QString &tag) const;
    // Fetches the current language's texts if the server's are newer.
    void checkUpdateRequiredSince(qint64 lastChange);
    // For debugging: replaces a text until the application ends. An empty text ends the replacement.
    void replaceText(const QString &tag, const QString &text);

private:
    struct Copy
    {
        QString text;
        std::string experiment; // empty if all users get the text
    };

    void takeOver(const QString &language, const QVariantMap &response);
    void apply();

    // Main thread only.
    std::shared_ptr<CopyTestingSource> source_;
    QVariantMap overrides_;
    QString language_;
    QHash<QString, Copy> replacements_;

    mutable std::shared_mutex mutex_;
    QHash<QString, Copy> copies_;
};
