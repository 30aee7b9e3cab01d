#pragma once

#include "Platform/Foundation/Subscriptions.h"
#include "UI/Avatars/RZUserProfileAvatarStyle.h"

#include <functional>

// Provides the user's picture. Keep it as a member: its downloads end with it. Main thread only.
class RZUserProfileAvatar
{
public:
    using Callback = std::function<void(const UIImage &)>;

    // Delivers a picture that needs no Facebook download, at once if it is cached, and then the best one for the style.
    // A new fetch or a change of account drops the deliveries that are outstanding.
    void fetchUserIcon(const Callback &callback);

    RZUserProfileAvatarStyle style = RZUserProfileAvatarStyle::defaultStyle();

private:
    void fetch(const RZUserProfileAvatarStyle &wanted, const Callback &callback);

    Subscriptions downloads_;
};
