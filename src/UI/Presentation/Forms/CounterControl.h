#pragma once

#include "Platform/Controls/UIControl.h"

class RZInsetLabel;
class RZStepperButton;

// A number between minus and plus buttons. It is a single adjustable accessibility element.
class CounterControl : public UIControl
{
public:
    const std::shared_ptr<RZInsetLabel> &contentLabel() const { return contentLabel_; }
    const std::shared_ptr<RZStepperButton> &minusButton() const { return minusButton_; }
    const std::shared_ptr<RZStepperButton> &plusButton() const { return plusButton_; }

    void accessibilityIncrement() override;
    void accessibilityDecrement() override;

protected:
    // The label overlaps the buttons by this amount.
    CounterControl(const QRectF &frame, const QSizeF &buttonSize, double overlap);

    // Called for user input, and only for steps within the bounds.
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
