#include "servers/Methods/Pages/WebPage.h"

ServerReply webPage(const QString &title, const QString &text, const QString &more)
{
    // In the application's colour.
    const QString html = QString("<html><head><title>%1</title><style>body { color: #003580 }</style></head>"
                                 "<body><h2>%1</h2><p>%2</p>%3</body></html>")
                             .arg(title.toHtmlEscaped(), text.toHtmlEscaped(), more);
    return htmlReply(html);
}
#include "servers/Http/ServerReplies.h"
