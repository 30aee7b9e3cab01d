#include "servers/Methods/Pages/WebPage.h"

#include "servers/Http/ServerReplies.h"
#include "servers/Methods/Phrases.h"

#include <QRegularExpression>

ServerReply webPage(const QString &title, const QString &text, const QString &more)
{
    const QString paragraph = text.isEmpty() ? QString() : "<p>" + text.toHtmlEscaped() + "</p>";
    const bool isRightToLeft = title.isRightToLeft() || text.isRightToLeft();
    // In the application's colour. Its own web view skips the rules after "@media", whose condition always holds.
    const QString html =
        QString("<html><head><title>%1</title><style>body { color: #003580 } @media (min-width: 0) { "
                "body { font: 17px/1.5 Inter, sans-serif; margin: 2em auto; max-width: 800px; padding: 0 1em } "
                "img, svg { border-radius: 8px; max-width: 100% } }</style></head>"
                "<body dir=\"%2\"><h2>%1</h2>%3%4</body></html>")
            .arg(title.toHtmlEscaped(), isRightToLeft ? "rtl" : "ltr", paragraph, more);
    return htmlReply(html);
}

QString openInApplication(const QString &link, const QString &language)
{
    return QString("<p><a href=\"%1\">%2</a></p>")
        .arg(link.toHtmlEscaped(), phrase("page_open_in_application", language).toHtmlEscaped());
}

QString browserLanguage(const ServerRequest &request)
{
    static const QRegularExpression firstLanguage("^[a-z-]*");
    const QString accepted = QString::fromLatin1(request.headers.value("accept-language")).toLower();
    const QString language = firstLanguage.match(accepted).captured();
    return phraseLanguages().contains(language) ? language : language.section(u'-', 0, 0);
}
