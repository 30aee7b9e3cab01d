#pragma once

#include "Platform/Controls/UIControl.h"

// Base class for controls with a value in a range.
class ValueControl : public UIControl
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
    ValueControl(const QRectF &frame, double maximum) : UIControl(frame), maximum_(maximum) {}

    // Sets the value for a user action and sends ValueChanged if it changed.
    void choose(double value);
    virtual void showValue() = 0;

    void stateChanged() override { showValue(); }
    unsigned defaultAccessibilityTraits() const override
    {
        return UIControl::defaultAccessibilityTraits() | TraitAdjustable;
    }

private:
    double value_ = 0, minimum_ = 0, maximum_;
};
