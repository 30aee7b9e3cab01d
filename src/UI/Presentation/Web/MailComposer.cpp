/*
 * Opens mail drafts rebuilt from links: mailDraft() copies just the well-formed recipients, the
 * subject and the body into a new link, so fields such as further copies are lost. If the draft
 * can't be opened, a message offers its recipients for copying.
 */
#include "UI/Presentation/Web/MailComposer.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/URLOpener.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

#include <QRegularExpression>
#include <QUrlQuery>

QUrl mailDraft(const QUrl &link)
{
    // Wants text on both sides of an @, without spaces or characters that separate recipients or
    // fields. Empty entries fail too.
    static const QRegularExpression address("^[^\\s,;<>\"?&]+@[^\\s,;<>\"?&]+$");
    QStringList recipients = link.path(QUrl::FullyDecoded).split(',');
    for (QString &recipient : recipients)
        recipient = recipient.trimmed();
    recipients = recipients.filter(address);

    QUrlQuery fields;
    const QUrlQuery wanted(link);
    for (const QString &field : {QStringLiteral("subject"), QStringLiteral("body")}) {
        // Decoded here and encoded again below, so "a%26b" stays one value. Line breaks in a
        // subject become single spaces, while the body keeps them.
        const QString text = wanted.queryItemValue(field, QUrl::FullyDecoded);
        if (!text.isEmpty())
            fields.addQueryItem(field, QUrl::toPercentEncoding(field == "subject" ? text.simplified() : text));
    }
    QUrl draft;
    draft.setScheme("mailto");
    draft.setPath(recipients.join(','));
    if (!fields.isEmpty())
        draft.setQuery(fields);
    return draft;
}

static void showMissingMailApplication(const QString &recipients)
{
    const QString message = translatedStringForTag("no_mail_message"), title = translatedStringForTag("no_mail_title");
    // With no recipients there is nothing to copy.
    if (recipients.isEmpty())
        showMessage(message, title);
    else
        showMessageOfferingCopy(message + "\n\n" + recipients, title, translatedStringForTag("copy_email_address"),
                                recipients);
}

void showMailComposer(const QUrl &link)
{
    const QUrl draft = mailDraft(link);
    openURL(draft, [recipients = draft.path()](bool isOpened) {
        if (!isOpened)
            showMissingMailApplication(recipients);
    });
}
