/*
 * Fills a style from the profile service's current state. It is a snapshot, so a later change of
 * the profile needs a new style.
 */
#include "UI/Avatars/RZUserProfileAvatarStyle.h"

#include "Core/Account/RZUserProfileService.h"

RZUserProfileAvatarStyle RZUserProfileAvatarStyle::defaultStyle()
{
    constexpr int wechatProvider = 4;
    const RZUserProfileService &service = RZUserProfileService::instance();
    const RZUserProfile &profile = orEmpty(service.userProfile());

    RZUserProfileAvatarStyle style;
    style.authenticated = service.isAuthenticated();
    style.lumaro = profile.isLumaro;
    style.facebookAvatar = !profile.facebookUserId.isEmpty();
    // Facebook wins: a profile with both a Facebook identifier and provider 4 isn't marked as
    // WeChat.
    style.isWechat = !style.facebookAvatar && profile.socialAccountProviders.contains(wechatProvider);
    style.avatarURL = profile.avatarImageUrl;
    style.defaultAuthenticatedImage = style.defaultAvatarImage = UIImage::named("MenuMyResvana");
    return style;
}
