/*
 * Declares a row whose on-off value and editable state both live in its switch, so the getters
 * can't disagree with what is shown.
 */
#pragma once

#include "Platform/Controls/UISwitch.h"
#include "UI/ProfileFields/Fields/RZUserProfileField.h"

// A switch. It starts disabled.
class RZUserProfileSwitchField : public RZUserProfileField
{
public:
    RZUserProfileSwitchField();

    void setTitle(const QString &title) override;
    std::shared_ptr<RZUserProfileFieldCell> fieldView() const override { return cell_; }

    bool isEditable() const { return onOffSwitch_->isEnabled(); }
    // Affects the user's access alone; setFieldValue doesn't look at it.
    void setEditable(bool editable) { onOffSwitch_->setEnabled(editable); }
    bool fieldValue() const { return onOffSwitch_->isOn(); }
    void setFieldValue(bool value) { onOffSwitch_->setOn(value); }
    void setFieldValueChanged(std::function<void(bool)> changed) { fieldValueChanged_ = std::move(changed); }

private:
    const std::shared_ptr<RZUserProfileFieldCell> cell_;
    const std::shared_ptr<UISwitch> onOffSwitch_;
    // Called with the new state when the switch reports a change, if one is set.
    std::function<void(bool)> fieldValueChanged_;
};
