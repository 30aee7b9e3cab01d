/*
 * Declares a text field whose input is a wheel of options. The options belong to the picker and
 * the chosen key to the field; the text is derived from both by looking up the key.
 */
#pragma once

#include "UI/Presentation/Forms/OptionsPickerView.h"
#include "UI/ProfileFields/Fields/RZUserProfileAbstractTextField.h"

// One of several options. The value is the option's key; a null or unknown key shows no text.
class RZUserProfileOptionsField : public RZUserProfileAbstractTextField, public OptionPickerViewDelegate
{
public:
    using Options = std::vector<OptionsPickerView::Option>;

    RZUserProfileOptionsField();

    // A reference into the picker's list, not a copy held by the field.
    const Options &options() const { return optionsPicker_->options(); }
    void setOptions(Options options);
    const QVariant &fieldValue() const { return fieldValue_; }
    // Keeps a key that no option has, so its title appears once setOptions brings a matching one.
    void setFieldValue(const QVariant &key);
    void setFieldValueChanged(std::function<void(const QVariant &)> changed)
    {
        fieldValueChanged_ = std::move(changed);
    }

    void becomeFirstResponder() override;

private:
    explicit RZUserProfileOptionsField(const std::shared_ptr<OptionsPickerView> &picker);
    void optionPickerDidChange(OptionsPickerView &) override;
    void confirmPicker() override;
    void updateText();

    // Also handed to the base class as the field's input.
    const std::shared_ptr<OptionsPickerView> optionsPicker_;
    QVariant fieldValue_;
    std::function<void(const QVariant &)> fieldValueChanged_;
};
