#include "UI/Guides/GuideLinks.h"

QUrl webPageOfGuideLink(const QString &link)
{
    const QUrl page = QUrl::fromUserInput(link);
    return page.scheme() == u"https" || page.scheme() == u"http" ? page : QUrl();
}
