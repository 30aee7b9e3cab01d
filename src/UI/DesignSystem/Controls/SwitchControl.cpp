/*
 * Wraps a YesNoSwitch and passes its changes to one handler. The inner ValueChanged and setOn()
 * both lead to switchChanged(), so the handler also runs when setOn() repeats the current value.
 */
#include "UI/DesignSystem/Controls/SwitchControl.h"

SwitchControl::SwitchControl(const QRectF &frame) : UIControl(frame), yesNoSwitch_(std::make_shared<YesNoSwitch>())
{
    yesNoSwitch_->on(ValueChanged, [this] { switchChanged(); });
    addSubview(yesNoSwitch_);
}

void SwitchControl::setOn(bool on)
{
    yesNoSwitch_->setOn(on);
    switchChanged();
}

void SwitchControl::switchChanged()
{
    // A copy, because the handler may replace itself.
    if (const Handler handler = valueChangedHandler_)
        handler(*this);
}

void SwitchControl::setEnabled(bool enabled)
{
    UIControl::setEnabled(enabled);
    yesNoSwitch_->setEnabled(enabled);
}
