/*
 * Chooses by scheme first, then by host. Web links go to the system if they lead to the store, the
 * news host or an own page not made for the application; other web links stay in the web view.
 */
#include "UI/Presentation/Web/WebLinkDestination.h"

#include <QUrl>
#include <QUrlQuery>

static const QString storeScheme = "itms-apps", storeHost = "apps.example", newsHost = "news.resvana.example",
                     ownDomain = "resvana.example";

static bool isIn(const QUrl &link, const QString &domain)
{
    const QString host = link.host().toLower();
    // The dot keeps "mya.example" out of "a.example", while "b.a.example" is in.
    return host == domain || host.endsWith('.' + domain);
}

// Most of our own pages open in the browser; these are designed for the application.
static bool isAppLink(const QUrl &link)
{
    const QString address = link.toString(), page = QUrlQuery(link).queryItemValue("tmpl", QUrl::FullyDecoded);
    // This one also starts with "doc", so it must be ruled out before the test below.
    if (page == "docs/press")
        return false;
    return page.startsWith("doc") || address.contains("general.") || address.contains("myresvana");
}

WebLinkDestination destinationOfWebLink(const QUrl &link)
{
    const QString scheme = link.scheme();
    if (scheme == "mailto")
        return WebLinkDestination::Mail;
    if (scheme == storeScheme)
        return WebLinkDestination::System;
    if (scheme != "https" && scheme != "http")
        return WebLinkDestination::Nowhere;
    // The news host lies in the own domain too; tested here, it isn't subject to the isAppLink()
    // exception.
    if (isIn(link, storeHost) || isIn(link, newsHost))
        return WebLinkDestination::System;
    if (isIn(link, ownDomain) && !isAppLink(link))
        return WebLinkDestination::System;
    return WebLinkDestination::Page;
}
