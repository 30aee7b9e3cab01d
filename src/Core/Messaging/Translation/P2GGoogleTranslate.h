#pragma once

#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QHash>
#include <QStringList>
#include <QVariantMap>

#include <functional>
#include <map>

// Translates messages with a web service, and keeps the translations as long as it lives. Destroying it cancels its
// requests. Main thread only.
class P2GGoogleTranslate : public Object
{
public:
    // The translations in the order of the texts. Texts without a translation are left out.
    using StringsCompletion = std::function<void(const QStringList &translations, const Error &error)>;
    // Completes at once if all translations are known.
    void translateStrings(const QStringList &strings, const QString &language, const StringsCompletion &completion);
    using StringCompletion = std::function<void(const QString &translation, const Error &error)>;
    void translateString(const QString &string, const QString &language, const StringCompletion &completion);

    // Each has a code and, in the given language, a name.
    using LanguagesCompletion = std::function<void(const QVariantList &languages, const Error &error)>;
    void supportedLanguagesForLanguage(const QString &language, const LanguagesCompletion &completion);

    // As the application names it: "zh-tw". Empty if the text is too short to tell.
    static QString suggestedLanguageOfString(const QString &string);

    static inline const QString errorDomain = QStringLiteral("P2GGoogleTranslateErrorDomain");
    enum ErrorCode { InvalidResponse = 1, MissingString = -101, NoTranslationFound = -111, NoLanguagesFound = 404 };

private:
    using Completion = std::function<void(const QVariantMap &data, const Error &error)>;
    struct Operation
    {
        RequestHandle request;
        std::vector<Completion> completions;
    };

    // Calls with the same query share a request.
    void load(const QByteArray &path, const QByteArray &query, const Completion &completion);

    QHash<QString, QString> translations_; // by text and language
    std::map<QByteArray, Operation> currentOperations_;
};
