#pragma once

#include "Platform/Views/Arrangement.h"

// A table footer that stacks messages, with the spacing above each. Sizes itself.
class ResvanaProcessReinforcementMessagesFooterView : public UIView
{
public:
    explicit ResvanaProcessReinforcementMessagesFooterView(const std::vector<std::shared_ptr<UIView>> &views,
                                                           double verticalSpacing = 0)
    {
        addFillingSubview(*this, columnOf(views, verticalSpacing), {views.empty() ? 0 : verticalSpacing, 0, 0, 0});
    }
};
