#include "servers/Methods/Pages/WebPage.h"

#include "servers/Http/ServerReplies.h"

ServerReply webPage(const QString &title, const QString &text, const QString &more)
{
    const QString paragraph = text.isEmpty() ? QString() : "<p>" + text.toHtmlEscaped() + "</p>";
    // In the application's colour.
    const QString html = QString("<html><head><title>%1</title><style>body { color: #003580 }</style></head>"
                                 "<body dir=\"%2\"><h2>%1</h2>%3%4</body></html>")
                             .arg(title.toHtmlEscaped(), title.isRightToLeft() ? "rtl" : "ltr", paragraph, more);
    return htmlReply(html);
}
