/*
 * Builds the messages with which the user shares a property or the app, and joins a message's text
 * and link into one string. Property links carry tracking items in their query.
 */
#include "UI/Sharing/RZShareMessage.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZURLGenerator.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/Identity/RequestIdentity.h"

#include <QUrlQuery>

QString RZShareMessage::textWithLink() const
{
    // Trimming removes the line break when the text or the link is empty. A message with neither
    // gives an empty string, by which the presenter recognises that there is only an image.
    return (text + u'\n' + ServerURLFunctions::forBrowsers(link).toString(QUrl::FullyEncoded)).trimmed();
}

QUrl hotelShareUrlWithHotel(const Hotel &hotel, ShareSourcePage page, const QString &label)
{
    if (hotel.hotelURL.isEmpty())
        return {};
    QUrl url(hotel.hotelURL);
    QUrlQuery query(url);
    // The items are added to those already in the address. From the confirmation page, the last
    // one reads share_source=2.
    query.addQueryItem("aid", affiliateIdentifier());
    query.addQueryItem("label", label);
    query.addQueryItem("share_source", QString::number(int(page)));
    url.setQuery(query);
    return url;
}

RZShareMessage shareMessageForHotel(const Hotel &hotel, ShareSourcePage page)
{
    return {translatedStringForTag("share_hotel_text", hotel.localizedName(), hotel.localizedCityName()),
            translatedStringForTag("ios_share_mail_subject_line", hotel.localizedName()),
            hotelShareUrlWithHotel(hotel, page, "share")};
}

RZShareMessage shareMessageForApplication()
{
    return {translatedStringForTag("share_application_text"), translatedStringForTag("share_application_subject"),
            RZURLGenerator::webURLForResource("apps.html")};
}
