#pragma once

#include "Platform/Controls/UIControl.h"

// A value between two ends, chosen by moving a knob along a track.
class UISlider : public UIControl
{
public:
    explicit UISlider(const QRectF &frame = {});
    const Fields &fields() const override;

    double value() const { return value_; }
    void setValue(double value) { setValue(value, false); }
    void setValue(double value, bool animated);
    double minimumValue() const { return minimum_; }
    void setMinimumValue(double minimum);
    double maximumValue() const { return maximum_; }
    void setMaximumValue(double maximum);
    // Whether it tells of each step of the finger, or only of the last.
    void setContinuous(bool isContinuous) { isContinuous_ = isContinuous; }

    QSizeF intrinsicContentSize() const override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override { show(); }
    void tintColorDidChange() override { show(); }
    void accessibilityIncrement() override { step(0.1); }
    void accessibilityDecrement() override { step(-0.1); }

protected:
    bool beginTracking(UITouch &touch) override;
    bool continueTracking(UITouch &touch) override;
    void endTracking(UITouch *touch) override;
    void stateChanged() override { show(); }
    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override;

private:
    double part() const;
    double knobCenter() const;
    void step(double part);
    void show();

    std::shared_ptr<CALayer> track_, filled_, knob_;
    double value_ = 0, minimum_ = 0, maximum_ = 1;
    double grip_ = 0; // from the knob's middle to the finger
    bool isContinuous_ = true;
};
