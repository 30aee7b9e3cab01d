/*
 * Completes a missing scheme first, then lets webURL decide what passes.
 */
#include "UI/Guides/GuideLinks.h"

#include "Core/Support/WebURL.h"

QUrl webPageOfGuideLink(const QString &link)
{
    return webURL(QUrl::fromUserInput(link));
}
