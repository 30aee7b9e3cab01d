/*
 * Holds a number between two ends; setting either end clamps the value again, and only choose
 * tells listeners.
 */
#include "Platform/Controls/RangeControl.h"

#include "Platform/Foundation/Fields.h"

const Fields &RangeControl::fields() const
{
    static const Fields table(UIControl::fields(), {property("value", &RangeControl::value, &RangeControl::setValue)});
    return table;
}

void RangeControl::setValue(double value)
{
    // std::clamp needs ordered ends: a minimum of 5 with a maximum of 3 gives 5.
    if (change("value", value_, std::clamp(value, minimum_, std::max(minimum_, maximum_))))
        show();
}

void RangeControl::setMinimumValue(double minimum)
{
    minimum_ = minimum;
    setValue(value_);
    show();
}

void RangeControl::setMaximumValue(double maximum)
{
    maximum_ = maximum;
    setValue(value_);
    show();
}

void RangeControl::choose(double value)
{
    const double before = value_;
    setValue(value);
    // Compared after clamping, so a push beyond the end already reached sends nothing.
    if (value_ != before)
        sendActions(ValueChanged);
}

unsigned RangeControl::defaultAccessibilityTraits() const
{
    return UIControl::defaultAccessibilityTraits() | TraitAdjustable;
}
