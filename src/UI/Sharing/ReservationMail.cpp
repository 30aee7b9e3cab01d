/*
 * Composes mail links for a completed reservation: to tell a friend about the stay, to recommend
 * the app, or to write to customer service. The friend's mail is built from paragraphs that can be
 * joined as plain text or HTML. The reservation must have its hotel set for both sharing mails,
 * which dereference it unchecked.
 */
#include "UI/Sharing/ReservationMail.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Platform/Storage/Bundle.h"
#include "UI/Presentation/Web/EmailLink.h"
#include "UI/Sharing/RZShareMessage.h"

QString emailBodyTemplateForFriendShare(const RZCompletedResvana &resvana, bool isHTML)
{
    const Hotel &hotel = *resvana.hotel;
    QStringList paragraphs = {
        translatedStringForTag("mail_friend_body", hotel.localizedName(), weekdayDateText(resvana.checkin),
                               weekdayDateText(resvana.checkout)),
        translatedStringForTag("ios_gta_mail_friend_footer"),
    };
    // A property without a web address gives an empty link, and the paragraph is then left out.
    if (const QUrl link = hotelShareUrlWithHotel(hotel, ShareSourcePage::Confirmation, "email"); !link.isEmpty())
        paragraphs << translatedStringForTag("link_to_hotel",
                                             ServerURLFunctions::forBrowsers(link).toString(QUrl::FullyEncoded));

    if (!isHTML)
        return paragraphs.join("\n\n");
    // Escaping comes before joining, or the <br/> separators would be escaped too. A name such as
    // "Sea & Sun" becomes "Sea &amp; Sun", and an ampersand in the link is treated the same way.
    for (QString &paragraph : paragraphs)
        paragraph = paragraph.toHtmlEscaped();
    return paragraphs.join("<br/><br/>");
}

QUrl URLEmailForFriendShare(const RZCompletedResvana &resvana)
{
    // A desktop's mail application takes the body of a link as plain text.
    return emailLink({}, localizedMailFriendSubject(resvana.hotel->name),
                     emailBodyTemplateForFriendShare(resvana, false));
}

QUrl URLEmailForAppShare(const RZCompletedResvana &resvana)
{
    return emailLink({}, localizedMailFriendSubject(resvana.hotel->name), translatedStringForTag("share_with_url"));
}

QUrl URLEmailForCuca(const RZCompletedResvana &resvana)
{
    const QString &number = resvana.resvana_id;
    const QString domain = Bundle::main()->info().value("CustomerServiceMailDomain").toString();
    // The reservation number forms the mailbox name: 123 gives 123@ followed by the configured
    // domain. The number "0" selects the general translated address instead.
    const QString address = number == u"0" ? translatedStringForTag("customer_service_mail") : number + '@' + domain;
    return emailLink(address, translatedStringForTag("customer_service_reference_number", number));
}
