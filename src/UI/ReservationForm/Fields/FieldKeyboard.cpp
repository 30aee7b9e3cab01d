/*
 * Chooses how the keyboard behaves for a kind of field: one table gives the layout, another the
 * capitalisation, and setUpKeyboardForType applies both along with autocorrection. Types that a
 * table doesn't list get its default.
 */
#include "UI/ReservationForm/Fields/FieldKeyboard.h"

#include "Platform/Foundation/Device.h"
#include "Platform/TextInput/UITextField.h"

static UIKeyboardType keyboardTypeFor(ResvanaDetailType type)
{
    using enum ResvanaDetailType;
    switch (type) {
    case CVC: return Device::isTablet() ? UIKeyboardType::NumbersAndPunctuation : UIKeyboardType::NumberPad;
    case Number:
    case CardNumber: return UIKeyboardType::NumberPad;
    case Email:
    case StayerEmail: return UIKeyboardType::EmailAddress;
    case Phone: return UIKeyboardType::PhonePad;
    default: return UIKeyboardType::Default;
    }
}

static UITextAutocapitalizationType capitalizationFor(ResvanaDetailType type)
{
    switch (type) {
    case ResvanaDetailType::Text: return UITextAutocapitalizationType::Sentences;
    case ResvanaDetailType::Name: return UITextAutocapitalizationType::Words;
    default: return UITextAutocapitalizationType::None;
    }
}

void setUpKeyboardForType(UITextField &field, ResvanaDetailType type)
{
    // Free text is corrected on every device, names only off the tablet. The other types, such as
    // e-mail addresses and card numbers, must stay exactly as typed.
    const bool corrects = type == ResvanaDetailType::Text || (type == ResvanaDetailType::Name && !Device::isTablet());
    field.setKeyboardType(keyboardTypeFor(type));
    field.setAutocapitalizationType(capitalizationFor(type));
    field.setAutocorrectionType(corrects ? UITextAutocorrectionType::Default : UITextAutocorrectionType::No);
}
