/*
 * Clamps each new value to the range and shows it, and sends ValueChanged only when choose()
 * changes it for a user.
 */
#include "Platform/Controls/ValueControl.h"

#include "Platform/Foundation/Fields.h"

const Fields &ValueControl::fields() const
{
    static const Fields table =
        UIControl::fields().with({property("value", &ValueControl::value, &ValueControl::setValue)});
    return table;
}

void ValueControl::setValue(double value)
{
    // The inner max keeps std::clamp() valid if the minimum exceeds the maximum: 8 and 5 give the
    // range 8 to 8.
    if (change("value", value_, std::clamp(value, minimum_, std::max(minimum_, maximum_))))
        showValue();
}

void ValueControl::setMinimumValue(double minimum)
{
    minimum_ = minimum;
    setValue(value_);
    // A new range can move the display even when the value stays the same.
    showValue();
}

void ValueControl::setMaximumValue(double maximum)
{
    maximum_ = maximum;
    setValue(value_);
    showValue();
}

void ValueControl::choose(double value)
{
    if (!isEnabled()) // assistive technology offers the actions of disabled controls too
        return;
    const double before = value_;
    setValue(value);
    if (value_ != before)
        sendActions(ValueChanged);
}
