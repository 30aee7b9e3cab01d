#pragma once

#include "UI/Avatars/RZUserProfileAvatar.h"

// Only the picture that the user has uploaded: no badge and no default image.
inline RZUserProfileAvatarStyle uploadedPictureStyle()
{
    RZUserProfileAvatarStyle style = RZUserProfileAvatarStyle::defaultStyle();
    style.facebookAvatar = style.lumaro = false;
    style.defaultAuthenticatedImage = style.defaultAvatarImage = {};
    return style;
}
