#pragma once

#include "Platform/Controls/ValueControl.h"

class UIButton;

// Increments and decrements a value within a range.
class UIStepper : public ValueControl
{
public:
    explicit UIStepper(const QPointF &origin = {});

    // Whether the value wraps around at the limits.
    void setWraps(bool wraps);

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &) const override { return intrinsicContentSize(); }
    void layoutSubviews() override;
    void tintColorDidChange() override;
    void accessibilityIncrement() override { count(1); }
    void accessibilityDecrement() override { count(-1); }

protected:
    void showValue() override;
    QString defaultAccessibilityValue() const override;

private:
    void count(int change);

    std::shared_ptr<UIButton> less_, more_;
    std::shared_ptr<CALayer> divider_;
    bool wraps_ = false;
};
