#include "UI/Confirmation/Saving/ResvanaSharing.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"

RZShareMessage shareMessageWithResvana(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    return {translatedStringForTag("share_resvana_text", hotel.localizedName(), hotel.localizedCityName(),
                                   datesInDisplayFormat(resvana.checkin, resvana.checkout)),
            translatedStringForTag("cal_event_title", hotel.localizedName()),
            hotelShareUrlWithHotel(hotel, ShareSourcePage::Confirmation, "share")};
}

WechatShareActivity wechatActivityForResvana(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    const RZShareMessage message = shareMessageWithResvana(resvana);
    return {.shareTitle = message.shareSubject,
            .shareDescription = message.text,
            .shareLink = hotelShareUrlWithHotel(hotel, ShareSourcePage::Confirmation, "wechat"),
            .shareImage = RZWechatShare::shareImageFromHotel(hotel)};
}
