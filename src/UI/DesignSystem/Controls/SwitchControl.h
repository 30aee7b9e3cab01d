#pragma once

#include "UI/DesignSystem/Controls/YesNoSwitch.h"

// The switch used in forms. The handler is called on every change, including programmatic ones.
class SwitchControl : public UIControl
{
public:
    using Handler = std::function<void(SwitchControl &)>;

    explicit SwitchControl(const QRectF &frame = {{}, YesNoSwitch::size});

    bool isOn() const { return yesNoSwitch_->isOn(); }
    void setOn(bool on);
    void setValueChangedHandler(Handler handler) { valueChangedHandler_ = std::move(handler); }
    const std::shared_ptr<YesNoSwitch> &yesNoSwitch() const { return yesNoSwitch_; }

    void setEnabled(bool enabled) override;
    QSizeF intrinsicContentSize() const override { return YesNoSwitch::size; }
    QSizeF sizeThatFits(const QSizeF &) const override { return YesNoSwitch::size; }

protected:
    // The inner switch is the accessibility element.
    bool isElementByDefault() const override { return false; }

private:
    void switchChanged();

    std::shared_ptr<YesNoSwitch> yesNoSwitch_;
    Handler valueChangedHandler_;
};
