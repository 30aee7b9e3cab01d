/*
 * Ties an option's key to the title shown and to a picker wheel. The key is stored here and the
 * options in the picker, so updateText runs after either changes. The wheel is set to the key when
 * the field takes the focus, and its turns come back through optionPickerDidChange.
 */
#include "UI/ProfileFields/Fields/RZUserProfileOptionsField.h"

RZUserProfileOptionsField::RZUserProfileOptionsField()
    : RZUserProfileOptionsField(std::make_shared<OptionsPickerView>(QRectF({}, UIPickerView::defaultSize)))
{
}

RZUserProfileOptionsField::RZUserProfileOptionsField(const std::shared_ptr<OptionsPickerView> &picker)
    : RZUserProfileAbstractTextField(picker), optionsPicker_(picker)
{
    picker->setOptionPickerDelegate(this);
}

void RZUserProfileOptionsField::setOptions(Options options)
{
    optionsPicker_->setOptions(std::move(options));
    // The key is kept when the options change, so its title may be new or gone.
    updateText();
}

void RZUserProfileOptionsField::setFieldValue(const QVariant &key)
{
    fieldValue_ = key;
    updateText();
}

void RZUserProfileOptionsField::updateText()
{
    const auto option = std::ranges::find(options(), fieldValue_, &OptionsPickerView::Option::key);
    setText(option == options().end() ? QString() : option->title);
}

void RZUserProfileOptionsField::becomeFirstResponder()
{
    // setFieldValue doesn't move the wheel, so it must be brought to the current key before it
    // shows.
    optionsPicker_->setSelectedOption(fieldValue_);
    RZUserProfileAbstractTextField::becomeFirstResponder();
}

void RZUserProfileOptionsField::optionPickerDidChange(OptionsPickerView &picker)
{
    setFieldValue(picker.selectedOption());
    if (fieldValueChanged_)
        fieldValueChanged_(fieldValue_);
}

void RZUserProfileOptionsField::confirmPicker()
{
    // The first option is on the wheel already, so the user can't turn to it.
    const int row = optionsPicker_->selectedRowInComponent(0);
    // A negative row means that nothing is selected, and it would be no valid index below.
    if (!fieldValue_.isNull() || row < 0)
        return;
    // Makes the shown row the picker's selection, which optionPickerDidChange then reads. With a
    // null value and row 0, the field takes the key of options()[0].
    optionsPicker_->setSelectedOption(QVariant(options()[size_t(row)].key));
    optionPickerDidChange(*optionsPicker_);
}
