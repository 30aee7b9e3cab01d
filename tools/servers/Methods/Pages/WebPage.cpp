#include "servers/Methods/Pages/WebPage.h"

ServerReply webPage(const QString &title, const QString &text, const QString &more)
{
    const QString html =
        QString("<title>%1</title><h1>%1</h1><p>%2</p>").arg(title.toHtmlEscaped(), text.toHtmlEscaped());
    return {200, "text/html; charset=utf-8", (html + more).toUtf8(), {}};
}
