#pragma once

#include "Platform/Views/UIView.h"

// One handle of a TTRangeSlider. It takes keys and screen reader actions; touches go to the slider.
class RangeSliderHandle : public UIView
{
public:
    static constexpr double diameter = 28;

    explicit RangeSliderHandle(std::function<void(int steps)> move);

    void accessibilityIncrement() override { move_(1); }
    void accessibilityDecrement() override { move_(-1); }
    bool canBecomeFirstResponder() const override { return true; }
    bool becomeFirstResponder() override;
    bool resignFirstResponder() override;
    bool keyPressed(const QKeyEvent &event) override;

protected:
    bool isElementByDefault() const override { return true; }
    unsigned defaultAccessibilityTraits() const override { return TraitAdjustable; }

private:
    void showFocus(bool hasFocus);

    const std::function<void(int steps)> move_;
};
