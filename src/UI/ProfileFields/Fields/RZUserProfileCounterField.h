/*
 * Declares a form row whose number and limits are all held by the plus-minus control. Getters and
 * setters go straight through to it, while a title goes to the base class, the label and the
 * control. The control's change event leads to the callback, which is given the value read back
 * from the control.
 */
#pragma once

#include "UI/Presentation/Forms/RZPlusMinusSelectionControl.h"
#include "UI/ProfileFields/Fields/RZUserProfileField.h"

// A number with plus and minus buttons.
class RZUserProfileCounterField : public RZUserProfileField
{
public:
    RZUserProfileCounterField();

    void setTitle(const QString &title) override;
    std::shared_ptr<RZUserProfileFieldCell> fieldView() const override { return cell_; }

    quint64 fieldValue() const { return control_->value(); }
    void setFieldValue(quint64 value) { control_->setValue(value); }
    quint64 minValue() const { return control_->minValue(); }
    void setMinValue(quint64 value) { control_->setMinValue(value); }
    quint64 maxValue() const { return control_->maxValue(); }
    void setMaxValue(quint64 value) { control_->setMaxValue(value); }
    void setFieldValueChanged(std::function<void(quint64)> changed) { fieldValueChanged_ = std::move(changed); }

private:
    const std::shared_ptr<RZUserProfileFieldCell> cell_;
    const std::shared_ptr<RZPlusMinusSelectionControl> control_;
    // May be empty, in which case changes go unreported.
    std::function<void(quint64)> fieldValueChanged_;
};
