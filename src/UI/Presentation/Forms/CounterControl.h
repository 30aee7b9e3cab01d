#pragma once

#include "Platform/Controls/UIControl.h"

class RZInsetLabel;
class RZStepperButton;

// A number between a minus and a plus. To assistive technology it is one thing that can be raised and lowered.
class CounterControl : public UIControl
{
public:
    const std::shared_ptr<RZInsetLabel> &contentLabel() const { return contentLabel_; }
    const std::shared_ptr<RZStepperButton> &minusButton() const { return minusButton_; }
    const std::shared_ptr<RZStepperButton> &plusButton() const { return plusButton_; }

    void accessibilityIncrement() override;
    void accessibilityDecrement() override;

protected:
    // The label reaches this far over the buttons.
    CounterControl(const QRectF &frame, const QSizeF &buttonSize, double overlap);

    // The user's wish; only those that can be fulfilled come here.
    virtual void count(int steps) = 0;
    void show(const QString &text, bool canDecrease, bool canIncrease);

    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override
    {
        return UIControl::defaultAccessibilityTraits() | TraitAdjustable;
    }

private:
    std::shared_ptr<RZInsetLabel> contentLabel_;
    std::shared_ptr<RZStepperButton> minusButton_, plusButton_;
};
