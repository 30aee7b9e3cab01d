#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

// "/general.<language>.html?tmpl=<page>"
static ServerReply serveGeneralPage(const ServerRequest &request, const ServerCall &, World &)
{
    // The web site separates arguments with semicolons.
    const QUrlQuery query(QUrl::fromPercentEncoding(request.query.query().toUtf8()).replace(u';', u'&'));
    if (query.queryItemValue("tmpl", QUrl::FullyDecoded) != u"doc/rate_guarantee")
        return {404, "text/plain", "There is no such page.", {}};
    const QString language = request.path.section(u'.', 1, -2);
    const QString html = QString("<title>%1</title><h1>%1</h1><p>%2</p>")
                             .arg(phrase("page_rate_guarantee_title", language).toHtmlEscaped(),
                                  phrase("page_rate_guarantee_text", language).toHtmlEscaped());
    return {200, "text/html; charset=utf-8", html.toUtf8(), {}};
}
SERVER_PATH("general", serveGeneralPage);
