#pragma once

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Avatars/RZAvatarView.h"

// What the shipped layouts of both profile headers have in common: the avatar above a title and a subtitle.
struct HeaderLayout
{
    std::shared_ptr<UIView> root;
    std::shared_ptr<RZAvatarView> avatar;
    std::shared_ptr<UILabel> title, subtitle;
};

HeaderLayout makeHeaderLayout(std::vector<std::shared_ptr<UIView>> below = {});
