#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

static ServerReply simplePage(const QString &phrasePrefix, const ServerRequest &request)
{
    const QString language = browserLanguage(request);
    return webPage(phrase(phrasePrefix + "_title", language), phrase(phrasePrefix + "_text", language));
}

// "/", the front page of the web site
static ServerReply serveFrontPage(const ServerRequest &request, const ServerCall &, World &)
{
    return simplePage("page_front", request);
}
SERVER_PATH("", serveFrontPage);

// "/store/…/id<number>", an application's page in the application store
static ServerReply serveStorePage(const ServerRequest &request, const ServerCall &, World &)
{
    return simplePage("page_store", request);
}
SERVER_PATH("store", serveStorePage);
