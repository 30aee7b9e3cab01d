#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// The count at the shoulder of an icon. A new one makes it jump; with the last one it shrinks away.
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
