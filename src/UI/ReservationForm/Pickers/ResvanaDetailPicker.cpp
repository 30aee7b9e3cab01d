/*
 * Maps a field's type to the picker that edits it and to that picker's name, in two switches over
 * the same three types. A type added to just one of them would get a picker without a name, or a
 * name without a picker.
 */
#include "UI/ReservationForm/Pickers/ResvanaDetailPicker.h"

#include "UI/ReservationForm/Pickers/CCTypePicker.h"
#include "UI/ReservationForm/Pickers/CountryPicker.h"
#include "UI/ReservationForm/Pickers/ExpiryDatePicker.h"

std::shared_ptr<UIPickerView> makePickerForType(ResvanaDetailType type)
{
    switch (type) {
    case ResvanaDetailType::ExpiryDate: return std::make_shared<ExpiryDatePicker>();
    case ResvanaDetailType::Country: return std::make_shared<CountryPicker>();
    case ResvanaDetailType::CardType: return std::make_shared<CCTypePicker>();
    default: return nullptr;
    }
}

QString pickerNameForType(ResvanaDetailType type)
{
    switch (type) {
    case ResvanaDetailType::ExpiryDate: return "cc_expiry_date_picker";
    case ResvanaDetailType::Country: return "country_list_picker";
    case ResvanaDetailType::CardType: return "cc_type_picker";
    default: return {};
    }
}
