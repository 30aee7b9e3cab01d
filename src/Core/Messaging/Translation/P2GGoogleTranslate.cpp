/*
 * Answers from a store of earlier translations where it can, and asks the web service for the
 * rest. Translating collects the texts that are not yet known, requests them in one query, stores
 * the reply under text and target language, and then builds its answer from that store, so known
 * and new texts take the same path out. Requests for translations and for languages both go
 * through load(), which joins calls for the same address and hands the "data" object of the reply
 * to the waiting completions. Language detection stands apart: it runs locally on the text and
 * needs no instance.
 */
#include "Core/Messaging/Translation/P2GGoogleTranslate.h"

#include "Core/Networking/RZServerConfigurationManager.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/URLLoading/URLSession.h"

#include <QJsonDocument>

#include <cld2/public/compact_lang_det.h>

namespace {

// The service accepts a region only for Chinese, where it selects the script.
QString normalized(const QString &language)
{
    // "en-GB" becomes "en", while "zh-tw" is kept whole. A code without a hyphen passes unchanged.
    return language.contains("zh") ? language : language.section('-', 0, 0);
}

QString cacheKeyForString(const QString &string, const QString &target)
{
    // "Hello" for "de" is stored under "Hello-de". Pass a normalized target, so that "en-GB" and
    // "en-US" find the same entry.
    return string + '-' + target;
}

QByteArray parameter(const char *name, const QString &value)
{
    // Encoding keeps characters of a message from being read as query syntax: "a&b" for q becomes
    // "q=a%26b".
    return QByteArray(name) + '=' + QUrl::toPercentEncoding(value);
}

Error translationError(P2GGoogleTranslate::ErrorCode code, const char *message)
{
    return {P2GGoogleTranslate::errorDomain, code, {{"message", message}}};
}

const URLSession &translationSession()
{
    return singleton([] { return URLSession(URLSessionConfiguration::ephemeral()); });
}

} // namespace

void P2GGoogleTranslate::translateStrings(const QStringList &strings, const QString &language,
                                          const StringsCompletion &completion)
{
    // With no texts or no target language, the texts come back as they are, without an error and
    // before this method returns.
    if (strings.isEmpty() || language.isEmpty())
        return completion(strings, {});
    const QString target = normalized(language);
    // An empty text counts as known. It is never sent, and finish() puts an empty string in its
    // place.
    const auto isKnown = [=, this](const QString &string) {
        return string.isEmpty() || translations_.contains(cacheKeyForString(string, target));
    };
    // May run long after this method has returned, so it holds copies of the texts and the target.
    const auto finish = [=, this](const Error &error) {
        QStringList found;
        // Walks the requested texts, not the reply, which keeps their order and repeats. If "b" of
        // "a", "b", "a" has no translation, the result has two items, so positions need not match
        // the input.
        for (const QString &string : strings) {
            if (isKnown(string))
                found << translations_.value(cacheKeyForString(string, target));
        }
        completion(found, error);
    };

    QStringList missing;
    QByteArray query = parameter("target", target) + "&format=text";
    for (const QString &string : strings) {
        if (isKnown(string))
            continue;
        // Texts and "q" parameters are added in step, because the reply is matched to the texts by
        // position.
        missing << string;
        query += '&' + parameter("q", string);
    }
    if (missing.isEmpty())
        return finish({});
    load("", query, [=, this](const QVariantMap &data, const Error &error) {
        const QVariantList translations = data["translations"].toList();
        // A reply may have fewer items than were asked for. An empty translation isn't stored, so
        // its text is requested again next time.
        for (qsizetype index = 0; index < std::min(missing.size(), translations.size()); ++index) {
            if (const QString text = translations[index].toMap()["translatedText"].toString(); !text.isEmpty())
                translations_.insert(cacheKeyForString(missing[index], target), text);
        }
        // An error from load() takes precedence over an empty list. Known translations are
        // delivered even with an error: if three of five texts are known and the request fails,
        // the caller gets three.
        const bool isEmpty = !error && translations.isEmpty();
        finish(isEmpty ? translationError(NoTranslationFound, "No Translation Found.") : error);
    });
}

void P2GGoogleTranslate::translateString(const QString &string, const QString &language,
                                         const StringCompletion &completion)
{
    // value(0) gives an empty string when the list is empty, as after a failed request.
    translateStrings({string}, language, [completion](const QStringList &translations, const Error &error) {
        completion(translations.value(0), error);
    });
}

void P2GGoogleTranslate::supportedLanguagesForLanguage(const QString &language, const LanguagesCompletion &completion)
{
    // The list isn't stored, so a later call makes a new request.
    load("/languages", parameter("target", normalized(language)), [=](const QVariantMap &data, const Error &error) {
        const QVariantList languages = data["languages"].toList();
        const bool isEmpty = !error && languages.isEmpty();
        completion(languages, isEmpty ? translationError(NoLanguagesFound, "No Languages Found.") : error);
    });
}

void P2GGoogleTranslate::load(const QByteArray &path, const QByteArray &query, const Completion &completion)
{
    const auto servers = RZServerConfigurationManager::serverConfiguration();
    // Completes before returning, and leaves no entry in currentOperations_.
    if (servers->translationUrl.isEmpty())
        return completion({}, translationError(MissingString, "Missing String"));
    // The path that follows starts with a slash, so one at the end of the base would be doubled.
    const QByteArray base = servers->translationUrl.toEncoded(QUrl::StripTrailingSlash);
    // Never log this address: it holds the key and the messages.
    const QByteArray address =
        base + "/language/translate/v2" + path + '?' + parameter("key", servers->translationKey) + '&' + query;

    Operation &operation = currentOperations_[address];
    operation.completions.push_back(guarded(this, completion)); // an earlier one may destroy this object
    // The address is already being loaded, and the completion just added will be called with that
    // reply.
    if (operation.request)
        return;
    const auto task = translationSession().dataTask({.url = QUrl::fromEncoded(address)});
    operation.request = RequestHandle(task);
    task->resume(DispatchQueue::main(), [this, address](const URLSessionTask::Outcome &outcome) {
        Error error = outcome.error;
        QJsonParseError parsing;
        const QJsonDocument json = QJsonDocument::fromJson(outcome.body, &parsing);
        // An earlier error is kept, and an empty body is no parsing error. It leads to empty data,
        // which the callers report as nothing found.
        if (!error && !outcome.body.isEmpty() && parsing.error != QJsonParseError::NoError)
            error = {errorDomain, InvalidResponse, {{"message", parsing.errorString()}}};
        const QVariantMap data = json.toVariant().toMap()["data"].toMap();
        // The entry leaves the map before the completions run. One of them may ask for the same
        // address, which then starts a new request instead of changing the list in this loop. The
        // loop uses local values only, so it can go on if this object is destroyed.
        const auto finished = currentOperations_.extract(address);
        for (const Completion &complete : finished.mapped().completions)
            complete(data, error);
    });
}

QString P2GGoogleTranslate::suggestedLanguageOfString(const QString &string)
{
    const QByteArray text = string.toUtf8();
    CLD2::Language languages[3];
    int shares[3], textBytes = 0;
    bool isReliable = false;
    // The call fills in the three likeliest languages and their shares, but only its summary and
    // the reliability count here. The length is in UTF-8 bytes, not characters.
    const CLD2::Language language = CLD2::ExtDetectLanguageSummary(text.constData(), int(text.size()), true, languages,
                                                                   shares, &textBytes, &isReliable);
    if (!isReliable || language == CLD2::UNKNOWN_LANGUAGE)
        return {};
    const QString code = CLD2::LanguageCode(language);
    // The detector's codes differ from the application's for Hebrew and traditional Chinese. The
    // others only need lower case.
    return code == "iw" ? "he" : code == "zh-Hant" ? "zh-tw" : code.toLower();
}
