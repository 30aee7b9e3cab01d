#pragma once

#include "UI/ProfileFields/Fields/RZUserProfileAbstractTextField.h"

class UIDatePicker;

// A day, chosen with wheels. It starts without one.
class RZUserProfileDateField : public RZUserProfileAbstractTextField
{
public:
    RZUserProfileDateField();

    QDate fieldValue() const { return fieldValue_; }
    void setFieldValue(QDate day);
    void setFieldValueChanged(std::function<void(QDate)> changed) { fieldValueChanged_ = std::move(changed); }

    // The picker's limits; an invalid date is none.
    QDate minValue() const;
    void setMinValue(QDate day);
    QDate maxValue() const;
    void setMaxValue(QDate day);

private:
    explicit RZUserProfileDateField(const std::shared_ptr<UIDatePicker> &picker);
    void update();

    const std::shared_ptr<UIDatePicker> datePicker_;
    QDate fieldValue_;
    std::function<void(QDate)> fieldValueChanged_;
};
