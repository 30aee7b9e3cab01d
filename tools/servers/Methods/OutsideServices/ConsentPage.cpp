#include "servers/Methods/OutsideServices/ConsentPage.h"

#include "servers/Methods/Phrases.h"

QString pageLanguage(const ServerCall &call)
{
    return call.text("locale");
}

ConsentPage::ConsentPage(const ServerCall &call, const QString &phrasePrefix)
    : call_(call), html_(QString("<title>%1</title><h2>%2</h2>")
                             .arg(phrase(phrasePrefix + "_title", pageLanguage(call)).toHtmlEscaped(),
                                  phrase(phrasePrefix + "_text", pageLanguage(call)).toHtmlEscaped()))
{
}

ServerReply ConsentPage::reply() const
{
    ServerReply reply = htmlReply(html_);
    reply.headers.emplace_back("Set-Cookie", "web_session=open; Path=/; Max-Age=31536000");
    return reply;
}

void ConsentPage::addButton(const QString &title, const Values &answer)
{
    html_ += QString("<form action=\"%1\">").arg(call_.text("redirect_uri").toHtmlEscaped());
    for (const auto &[name, value] : answer + Values{{"state", call_.text("state")}})
        html_ += QString("<input type=\"hidden\" name=\"%1\" value=\"%2\">").arg(name, value.toHtmlEscaped());
    html_ += QString("<p><button>%1</button></p></form>").arg(title.toHtmlEscaped());
}
