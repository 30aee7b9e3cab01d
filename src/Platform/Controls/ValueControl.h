#pragma once

#include "Platform/Controls/UIControl.h"

// Keeps a value between two ends.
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

    // The user's wish. Listeners hear of it if it makes a difference.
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
