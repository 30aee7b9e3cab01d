/*
 * Declares a text field whose input is a country wheel. A turn of the wheel arrives in
 * countryPickerDidChange, which stores the country, shows its name and then calls the callback;
 * setFieldValue does the same without the callback.
 */
#pragma once

#include "UI/ProfileFields/Fields/RZUserProfileAbstractTextField.h"
#include "UI/ReservationForm/Pickers/CountryPicker.h"

// A country, chosen from a wheel of all countries.
class RZUserProfileCountryField : public RZUserProfileAbstractTextField, public CountryPickerDelegate
{
public:
    RZUserProfileCountryField();

    const CountryCode &fieldValue() const { return fieldValue_; }
    void setFieldValue(const CountryCode &country);
    void setFieldValueChanged(std::function<void(const CountryCode &)> changed)
    {
        fieldValueChanged_ = std::move(changed);
    }

private:
    explicit RZUserProfileCountryField(const std::shared_ptr<CountryPicker> &picker);
    void countryPickerDidChange(CountryPicker &picker) override;
    void confirmPicker() override;

    // The same picker that the base class was given, kept here with its own type.
    const std::shared_ptr<CountryPicker> countryPicker_;
    CountryCode fieldValue_;
    std::function<void(const CountryCode &)> fieldValueChanged_;
};
