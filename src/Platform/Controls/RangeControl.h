#pragma once

#include "Platform/Controls/UIControl.h"

// Lets a number be chosen between two ends.
class RangeControl : public UIControl
{
public:
    const Fields &fields() const override;

    double value() const { return value_; }
    void setValue(double value);
    double minimumValue() const { return minimum_; }
    void setMinimumValue(double minimum);
    double maximumValue() const { return maximum_; }
    void setMaximumValue(double maximum);

protected:
    RangeControl(const QRectF &frame, double maximum) : UIControl(frame), maximum_(maximum) {}

    // As the traveller does: whoever listens is told of another value.
    void choose(double value);
    virtual void show() = 0;
    void stateChanged() override { show(); }
    unsigned defaultAccessibilityTraits() const override;

private:
    double value_ = 0, minimum_ = 0, maximum_;
};
