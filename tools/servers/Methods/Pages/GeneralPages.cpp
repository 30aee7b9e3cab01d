#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

// "/general.<language>.html?tmpl=<page>" or "/general.html?tmpl=<page>;lang=<language>"
static ServerReply serveGeneralPage(const ServerRequest &request, const ServerCall &call, World &)
{
    static const QHash<QString, QString> phrasePrefixes{
        {"docs/about", "page_about"},
        {"doc/rate_guarantee", "page_rate_guarantee"},
        {"docs/terms-and-conditions", "page_terms"},
        {"docs/privacy-policy", "page_privacy"},
        {"docs/reservation-check", "page_reservation_check"},
    };
    const QString page = phrasePrefixes.value(call.text("tmpl"));
    if (page.isEmpty())
        return refusalReply(404, "There is no such page.");
    const QString inPath = request.path.section(u'.', 1, -2);
    const QString language = inPath.isEmpty() ? call.text("lang") : inPath;
    return webPage(phrase(page + "_title", language), phrase(page + "_text", language));
}
SERVER_PATH("general", serveGeneralPage);
