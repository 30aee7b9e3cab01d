#pragma once

#include "Platform/Controls/UIControl.h"

class UIButton;

// Counts up and down between two ends.
class UIStepper : public UIControl
{
public:
    explicit UIStepper(const QPointF &origin = {});
    const Fields &fields() const override;

    double value() const { return value_; }
    void setValue(double value);
    void setMinimumValue(double minimum);
    void setMaximumValue(double maximum);
    void setStepValue(double step) { step_ = step; }
    // Whether it begins again at the other end.
    void setWraps(bool wraps);

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &) const override { return intrinsicContentSize(); }
    void layoutSubviews() override;
    void tintColorDidChange() override;
    void accessibilityIncrement() override { count(1); }
    void accessibilityDecrement() override { count(-1); }

protected:
    void stateChanged() override { show(); }
    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override;

private:
    void count(int steps);
    void show();

    std::shared_ptr<UIButton> less_, more_;
    std::shared_ptr<CALayer> divider_;
    double value_ = 0, minimum_ = 0, maximum_ = 100, step_ = 1;
    bool wraps_ = false;
};
