/*
 * Keeps a month, its text and the picker's wheels in step. Both the wheels and confirmPicker go
 * through expiryDatePickerDidChange, which stores the picker's date and then tells the callback.
 */
#include "UI/ProfileFields/Fields/RZUserProfileCreditCardExpireDateField.h"

#include "Platform/Foundation/Calendar.h"

RZUserProfileCreditCardExpireDateField::RZUserProfileCreditCardExpireDateField()
    : RZUserProfileCreditCardExpireDateField(std::make_shared<ExpiryDatePicker>(QRectF({}, UIPickerView::defaultSize)))
{
}

// The picker is made before this constructor runs, because both the base class and picker_ need
// it.
RZUserProfileCreditCardExpireDateField::RZUserProfileCreditCardExpireDateField(
    const std::shared_ptr<ExpiryDatePicker> &picker)
    : RZUserProfileAbstractTextField(picker), picker_(picker)
{
    picker->setExpiryDatePickerDelegate(this);
    picker->resetToDate(Calendar::today());
}

void RZUserProfileCreditCardExpireDateField::setFieldValue(QDate month)
{
    fieldValue_ = month;
    // Without a month the wheels go to today while the text stays empty, so fieldValue_ alone
    // tells whether one was chosen.
    picker_->resetToDate(month.isValid() ? month : Calendar::today());
    setText(month.isValid() ? ExpiryDatePicker::formatDate(month) : QString());
}

void RZUserProfileCreditCardExpireDateField::expiryDatePickerDidChange(ExpiryDatePicker &picker)
{
    setFieldValue(picker.selectedDate());
    if (fieldValueChanged_)
        fieldValueChanged_(fieldValue_);
}

void RZUserProfileCreditCardExpireDateField::confirmPicker()
{
    // The wheels already show a month, which the user may have wanted.
    if (!fieldValue_.isValid())
        expiryDatePickerDidChange(*picker_);
}
