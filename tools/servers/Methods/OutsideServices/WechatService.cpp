#include "servers/Methods/OutsideServices/ConsentPage.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"

namespace {

const QString denied = "-4";

ServerReply showWechatConsent(const ServerCall &call)
{
    const QString language = pageLanguage(call);
    ConsentPage page(call, "wechat_consent");
    page.addButton(phrase("consent_continue", language, {{"name", "Wei Chen"}}),
                   {{"errcode", "0"}, {"code", "wechat-user"}, {"lang", language}, {"country", "CN"}});
    page.addButton(phrase("consent_decline", language), {{"errcode", denied}});
    return page.reply();
}

ServerReply showSharingPage(const ServerCall &call)
{
    const QString language = pageLanguage(call);
    ConsentPage page(call, "wechat_share");
    if (call.has("thumbnail"))
        page.add(QString("<p><img src=\"data:image/jpeg;base64,%1\"></p>").arg(call.text("thumbnail").toHtmlEscaped()));
    page.add(QString("<p><b>%1</b><br>%2<br>%3</p>")
                 .arg(call.text("title").toHtmlEscaped(), call.text("description").toHtmlEscaped(),
                      call.text("link").toHtmlEscaped()));
    for (const char *name : {"Li Na", "Zhang Min"})
        page.addButton(phrase("wechat_share_send", language, {{"name", name}}),
                       {{"kind", "message"}, {"errcode", "0"}});
    return page.reply();
}

} // namespace

// "/wechat/authorize" asks for consent, "/wechat/share" for the recipient of a message.
static ServerReply serveWechat(const ServerRequest &request, const ServerCall &call, World &)
{
    return request.path.endsWith("/share") ? showSharingPage(call) : showWechatConsent(call);
}
SERVER_PATH("wechat", serveWechat);
