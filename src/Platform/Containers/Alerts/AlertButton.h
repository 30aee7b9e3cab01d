/*
 * Ties an alert action to a pressable control that draws it. The button shares ownership of the
 * action, so the box can ask for its style when it sorts the buttons.
 */
#pragma once

#include "Platform/Containers/Alerts/UIAlertAction.h"
#include "Platform/Controls/PressableControl.h"
#include "Platform/Text/UIFont.h"

class UILabel;

// The button for an action of an alert or action sheet.
class AlertButton : public PressableControl
{
public:
    AlertButton(std::shared_ptr<UIAlertAction> action, const UIFont &font);

    const std::shared_ptr<UIAlertAction> &action() const { return action_; }
    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;
    void tintColorDidChange() override { show(); }

protected:
    void stateChanged() override { show(); }
    QString defaultAccessibilityLabel() const override { return action_->title(); }

private:
    void show();

    std::shared_ptr<UIAlertAction> action_;
    std::shared_ptr<UILabel> label_;
    // Kept as a member because its callback uses the button and must end with it.
    Subscription enabledChanged_;
};
