/*
 * Turns a reservation into what is shared about it: a mail text with a subject, or a title,
 * description, link and picture for WeChat. Both use the same translated title, and both take the
 * hotel through orEmpty(), so a reservation without one can still be passed in.
 */
#include "UI/Confirmation/Saving/ResvanaSharing.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/Sharing/ReservationMail.h"

RZShareMessage shareMessageWithResvana(const RZCompletedResvana &resvana)
{
    // The text has the link.
    return {emailBodyTemplateForFriendShare(resvana, false),
            translatedStringForTag("cal_event_title", orEmpty(resvana.hotel).localizedName())};
}

WechatShareActivity wechatActivityForResvana(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    // The link is built for the confirmation page and "wechat", and is a separate field here
    // instead of part of the text.
    return {.shareTitle = translatedStringForTag("cal_event_title", hotel.localizedName()),
            .shareDescription =
                translatedStringForTag("share_resvana_text", hotel.localizedName(), hotel.localizedCityName(),
                                       datesInDisplayFormat(resvana.checkin, resvana.checkout)),
            .shareLink = hotelShareUrlWithHotel(hotel, ShareSourcePage::Confirmation, "wechat"),
            .shareImage = RZWechatShare::shareImageFromHotel(hotel)};
}
