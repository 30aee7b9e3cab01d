#include "servers/Methods/Pages/WebSiteArguments.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

// "/general.<language>.html?tmpl=<page>"; without the language, the page is in English.
static ServerReply serveGeneralPage(const ServerRequest &request, const ServerCall &, World &)
{
    static const QHash<QString, QString> phrasePrefixes{
        {"doc/rate_guarantee", "page_rate_guarantee"},
        {"docs/terms-and-conditions", "page_terms"},
        {"docs/privacy-policy", "page_privacy"},
        {"docs/reservation-check", "page_reservation_check"},
    };
    const QUrlQuery query = webSiteArguments(request);
    const QString page = phrasePrefixes.value(query.queryItemValue("tmpl", QUrl::FullyDecoded));
    if (page.isEmpty())
        return {404, "text/plain", "There is no such page.", {}};
    const QString language = request.path.section(u'.', 1, -2);
    const QString html =
        QString("<title>%1</title><h1>%1</h1><p>%2</p>")
            .arg(phrase(page + "_title", language).toHtmlEscaped(), phrase(page + "_text", language).toHtmlEscaped());
    return {200, "text/html; charset=utf-8", html.toUtf8(), {}};
}
SERVER_PATH("general", serveGeneralPage);
