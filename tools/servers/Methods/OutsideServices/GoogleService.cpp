#include "servers/Methods/OutsideServices/ConsentPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

// "/google/authorize"
static ServerReply serveGoogle(const ServerRequest &, const ServerCall &call, World &)
{
    const QString language = pageLanguage(call);
    ConsentPage page(call, "google_consent");
    page.addButton(phrase("consent_continue", language, {{"name", "Gita Rao"}}), {{"access_token", "google-user"}});
    page.addButton(phrase("consent_decline", language), {{"error", "access_denied"}});
    return page.reply();
}
SERVER_PATH("google", serveGoogle);
