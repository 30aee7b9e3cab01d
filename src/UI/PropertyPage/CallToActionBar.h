#pragma once

#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"

// The bar at the bottom of a screen that holds its primary action.
class CallToActionBar : public UIView
{
public:
    explicit CallToActionBar(std::function<void()> action);

    const std::shared_ptr<RZCallToActionButton> &button() const { return button_; }

private:
    const std::shared_ptr<RZCallToActionButton> button_ = std::make_shared<RZCallToActionButton>();
};
