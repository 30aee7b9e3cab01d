#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

#include <QJsonDocument>
#include <QLocale>

// Simulates the translation service. It knows only what the properties and the demonstration accounts write, and
// returns other texts unchanged.
static ServerReply translate(const ServerRequest &request, const ServerCall &call, World &)
{
    QVariantMap data;
    if (call.text("key").isEmpty()) {
        return {.status = 403, .body = R"({"error": {"code": 403, "message": "The key is missing"}})"};
    } else if (request.path.endsWith(u"/languages")) {
        QVariantList languages;
        for (const char *code : {"ar", "de", "en", "es", "fr", "he", "ja", "zh"})
            languages << QVariantMap{{"language", code}, {"name", QLocale::languageToString(QLocale(code).language())}};
        data["languages"] = languages;
    } else {
        QVariantList translations;
        for (const QString &text : request.query.allQueryItemValues("q", QUrl::FullyDecoded))
            translations << QVariantMap{{"translatedText", translatedPhrase(text, call.text("target")).value_or(text)}};
        data["translations"] = translations;
    }
    return {.body = QJsonDocument::fromVariant(QVariantMap{{"data", data}}).toJson(QJsonDocument::Compact)};
}
SERVER_PATH("translation", translate);
