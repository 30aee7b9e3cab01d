#pragma once

#include "Platform/Controls/ValueControl.h"

// Selects a value in a range by dragging a knob along a track.
class UISlider : public ValueControl
{
public:
    explicit UISlider(const QRectF &frame = {});

    using ValueControl::setValue;
    void setValue(double value, bool animated);

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override { showValue(); }
    void tintColorDidChange() override { showValue(); }
    void accessibilityIncrement() override { step(0.1); }
    void accessibilityDecrement() override { step(-0.1); }

protected:
    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;
    void showValue() override;
    QString defaultAccessibilityValue() const override;

private:
    double part() const;
    double knobCenter() const;
    void step(double part) { choose(value() + part * (maximumValue() - minimumValue())); }

    std::shared_ptr<CALayer> track_, filled_, knob_;
    double grip_ = 0; // offset from the knob's centre to the touch
};
