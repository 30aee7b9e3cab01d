/*
 * Makes the field's text its value, with no second copy. An edit reported through textDidChange
 * goes on to the callback, if there is one.
 */
#pragma once

#include "UI/ProfileFields/Fields/RZUserProfileAbstractTextField.h"

// A typed text.
class RZUserProfileTextField : public RZUserProfileAbstractTextField
{
public:
    QString fieldValue() const { return text(); }
    void setFieldValue(const QString &value) { setText(value); }
    void setFieldValueChanged(std::function<void(const QString &)> changed) { fieldValueChanged_ = std::move(changed); }

private:
    void textDidChange(const QString &text) override
    {
        if (fieldValueChanged_)
            fieldValueChanged_(text);
    }

    std::function<void(const QString &)> fieldValueChanged_;
};
