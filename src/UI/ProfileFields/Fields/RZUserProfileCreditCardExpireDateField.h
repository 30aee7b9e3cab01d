#pragma once

#include "UI/ProfileFields/Fields/RZUserProfileAbstractTextField.h"
#include "UI/ReservationForm/Pickers/ExpiryDatePicker.h"

// The month in which a card expires. It has no value until one is set or chosen.
class RZUserProfileCreditCardExpireDateField : public RZUserProfileAbstractTextField, public ExpiryDatePickerDelegate
{
public:
    RZUserProfileCreditCardExpireDateField();

    QDate fieldValue() const { return fieldValue_; }
    void setFieldValue(QDate month);
    void setFieldValueChanged(std::function<void(QDate)> changed) { fieldValueChanged_ = std::move(changed); }

private:
    explicit RZUserProfileCreditCardExpireDateField(const std::shared_ptr<ExpiryDatePicker> &picker);
    void expiryDatePickerDidChange(ExpiryDatePicker &picker) override;
    void confirmPicker() override;

    const std::shared_ptr<ExpiryDatePicker> picker_;
    QDate fieldValue_;
    std::function<void(QDate)> fieldValueChanged_;
};
