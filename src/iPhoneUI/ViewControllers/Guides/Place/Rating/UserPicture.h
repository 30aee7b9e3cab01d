#pragma once

#include "UI/Avatars/RZUserProfileAvatar.h"

// The picture that the user has uploaded, without a badge or a stand-in.
inline RZUserProfileAvatarStyle uploadedPictureStyle()
{
    RZUserProfileAvatarStyle style = RZUserProfileAvatarStyle::defaultStyle();
    style.facebookAvatar = style.lumaro = false;
    style.defaultAuthenticatedImage = style.defaultAvatarImage = {};
    return style;
}
