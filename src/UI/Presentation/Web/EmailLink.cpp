/*
 * Builds a link from its parts and passes it through mailDraft(), which drops a malformed address.
 */
#include "UI/Presentation/Web/EmailLink.h"

#include "UI/Presentation/Web/MailComposer.h"

#include <QUrlQuery>

QUrl emailLink(const QString &address, const QString &subject, const QString &body)
{
    QUrlQuery fields;
    // Encoded, so that an "&" in the text doesn't start another field.
    fields.addQueryItem("subject", QUrl::toPercentEncoding(subject));
    fields.addQueryItem("body", QUrl::toPercentEncoding(body));

    QUrl link;
    link.setScheme("mailto");
    // mailDraft() splits the path at commas, which would turn one address into several recipients.
    if (!address.contains(','))
        link.setPath(address);
    link.setQuery(fields);
    return mailDraft(link);
}
