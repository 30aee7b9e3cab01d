#include "UI/ProfileFields/Fields/RZUserProfileCountryField.h"

RZUserProfileCountryField::RZUserProfileCountryField()
    : RZUserProfileCountryField(std::make_shared<CountryPicker>(QRectF({}, UIPickerView::defaultSize)))
{
}

RZUserProfileCountryField::RZUserProfileCountryField(const std::shared_ptr<CountryPicker> &picker)
    : RZUserProfileAbstractTextField(picker), countryPicker_(picker)
{
    picker->setCountryPickerDelegate(this);
}

void RZUserProfileCountryField::setFieldValue(const CountryCode &country)
{
    if (std::exchange(fieldValue_, country) != country)
        countryPicker_->setSelectedCountry(country);
    // The name depends on the language.
    setText(country.name());
}

void RZUserProfileCountryField::countryPickerDidChange(CountryPicker &picker)
{
    setFieldValue(CountryCode(picker.selectedCountry()));
    if (fieldValueChanged_)
        fieldValueChanged_(fieldValue_);
}

void RZUserProfileCountryField::confirmPicker()
{
    // The first country is on the wheel already, so the user can't turn to it.
    if (!fieldValue_)
        countryPickerDidChange(*countryPicker_);
}
