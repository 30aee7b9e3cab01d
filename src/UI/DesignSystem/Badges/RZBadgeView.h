#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A count badge at an icon's top corner. It bounces when the count changes and shrinks away at zero.
class RZBadgeView : public UIView
{
public:
    RZBadgeView();

    int badgeValue() const { return badgeValue_; }
    void setBadgeValue(int value, bool animated = false);

    void layoutSubviews() override;

private:
    void showValue();
    void jump();
    void shrinkAway();

    std::shared_ptr<UILabel> badgeLabel_;
    int badgeValue_ = 0;
};
