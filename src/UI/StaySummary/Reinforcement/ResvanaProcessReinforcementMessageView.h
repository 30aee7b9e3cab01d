#pragma once

#include "Platform/Text/AttributedString.h"
#include "Platform/Views/UIView.h"

enum class ResvanaProcessReinforcementMessageTheme { Green, Yellow, Red, BrightBlue };

// One reassuring message with an icon, above a coloured strip. Larger on a tablet. Sizes itself.
class ResvanaProcessReinforcementMessageView : public UIView
{
public:
    using Theme = ResvanaProcessReinforcementMessageTheme;

    ResvanaProcessReinforcementMessageView(Theme theme, const std::shared_ptr<UIView> &icon,
                                           const AttributedString &text);
};
