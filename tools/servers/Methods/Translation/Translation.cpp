/*
 * Answers two kinds of request under one path: the list of languages, and the translation of texts
 * into the "target" language. Both need a key, and both wrap their result in a "data" object.
 */
#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

#include <QLocale>

// Simulates the translation service. It knows only what the properties and the demonstration accounts write, and
// returns other texts unchanged.
static ServerReply translate(const ServerRequest &request, const ServerCall &call, World &)
{
    if (call.text("key").isEmpty())
        return jsonReply(QVariantMap{{"error", QVariantMap{{"code", 403}, {"message", "The key is missing"}}}}, 403);
    QVariantMap data;
    if (request.path.endsWith(u"/languages")) {
        QVariantList languages;
        for (const QString &code : phraseLanguages()) {
            // A code with a region, such as "pt-br", is left out, as its name would only repeat
            // that of the language.
            if (!code.contains('-'))
                languages << QVariantMap{{"language", code},
                                         {"name", QLocale::languageToString(QLocale(code).language())}};
        }
        data["languages"] = languages;
    } else {
        QVariantList translations;
        // Reads the query directly because "q" can occur several times; the translations keep the
        // order of the texts.
        for (const QString &text : request.query.allQueryItemValues("q", QUrl::FullyDecoded))
            translations << QVariantMap{{"translatedText", translatedPhrase(text, call.text("target")).value_or(text)}};
        data["translations"] = translations;
    }
    return jsonReply(QVariantMap{{"data", data}});
}
SERVER_PATH("translation", translate);
