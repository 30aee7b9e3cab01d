#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

static ServerReply simplePage(const QString &phrasePrefix)
{
    const QString html = QString("<title>%1</title><h1>%1</h1><p>%2</p>")
                             .arg(phrase(phrasePrefix + "_title", "en").toHtmlEscaped(),
                                  phrase(phrasePrefix + "_text", "en").toHtmlEscaped());
    return {200, "text/html; charset=utf-8", html.toUtf8(), {}};
}

// "/", the front page of the web site
static ServerReply serveFrontPage(const ServerRequest &, const ServerCall &, World &)
{
    return simplePage("page_front");
}
SERVER_PATH("", serveFrontPage);

// "/store/…/id<number>", an application's page in the application store
static ServerReply serveStorePage(const ServerRequest &, const ServerCall &, World &)
{
    return simplePage("page_store");
}
SERVER_PATH("store", serveStorePage);
