/*
 * Declares a control that holds a whole number of stars, at least 1, which touches and
 * accessibility steps change through the same private method.
 */
#pragma once

#include "Platform/Controls/UIControl.h"

class UILabel;

// Five stars, of which the user chooses the first few. Sends ValueChanged.
class StarRatingControl : public UIControl
{
public:
    StarRatingControl();
    const Fields &fields() const override;

    int value() const { return value_; }
    // Clamps the value to the range of stars. Doesn't send ValueChanged, so code can set it
    // without setting off its own handler.
    void setValue(int value);

    QSizeF intrinsicContentSize() const override;
    void layoutSubviews() override;
    void accessibilityIncrement() override { choose(value_ + 1); }
    void accessibilityDecrement() override { choose(value_ - 1); }

protected:
    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;
    void endTracking(UITouch *touch) override;
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityValue() const override { return QString::number(value_); }
    unsigned defaultAccessibilityTraits() const override { return TraitAdjustable; }

private:
    void choose(int value);

    std::vector<std::shared_ptr<UILabel>> stars_;
    int value_ = 1;
    // The value that a touch without a regular end goes back to.
    int valueBeforeTouch_ = 1;
};
