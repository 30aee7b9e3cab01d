#pragma once

#include "Platform/Controls/UIImage.h"

#include <QUrl>

// Decides which picture stands for the user.
struct RZUserProfileAvatarStyle
{
    // For the current user.
    static RZUserProfileAvatarStyle defaultStyle();

    bool authenticated = false;
    bool lumaro = false; // adds the loyalty badge
    bool facebookAvatar = false;
    bool postprocessFacebookAvatar = true; // cuts any downloaded picture to a circle
    bool isWechat = false;
    QUrl avatarURL;
    UIImage defaultAuthenticatedImage;
    UIImage defaultAvatarImage; // while signed out
};
