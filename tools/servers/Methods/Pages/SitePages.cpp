#include "servers/Methods/Pages/WebPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

static ServerReply simplePage(const QString &phrasePrefix)
{
    return webPage(phrase(phrasePrefix + "_title", "en"), phrase(phrasePrefix + "_text", "en"));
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
