/*
 * Supplies the title, text and picture for sharing a property through WeChat, and hands a finished
 * activity to the plugged-in session. The option is offered only if the language and the session
 * allow it.
 */
#include "UI/Sharing/RZWechatShare.h"

#include "Core/Account/SocialSignIn.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Images/URLImage.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Foundation/PluggedIn.h"

void WechatShareActivity::performActivity() const
{
    PluggedIn<WechatSession>::get().share(*this);
}

bool RZWechatShare::shouldShowWechatShareOption()
{
    // The code must be exactly "zh". For other languages the session isn't asked.
    return ResvanaI18N::currentLanguageCode().code() == "zh" && PluggedIn<WechatSession>::get().isAvailable();
}

QString RZWechatShare::shareTitleFromHotel(const Hotel &hotel)
{
    return hotel.localizedName();
}

QString RZWechatShare::shareMessageFromHotel(const Hotel &hotel)
{
    return translatedStringForTag("share_hotel_text", hotel.localizedName(), hotel.localizedCityName());
}

QImage RZWechatShare::shareImageFromHotel(const Hotel &hotel)
{
    if (hotel.pictureFullURLs.empty())
        return {};
    // The bitmap is read straight after load(), without waiting for a download.
    const auto photo = std::make_shared<URLImage>(hotel.pictureFullURLs.front().URL);
    photo->load();
    return photo->image().bitmap();
}
