#pragma once

#include "Core/Reserving/Fields/ResvanaDetailBase.h"
#include "Platform/TextInput/Pickers/UIPickerView.h"

// A picker that edits a field of a reservation form, and with it the field's reservation.
class ResvanaDetailPicker
{
public:
    virtual ~ResvanaDetailPicker() = default;

    // Shows the field's value. From then on, the field follows the user's choices.
    virtual void updatePickerFromResvanaDetail(ResvanaDetailBase &detail) = 0;
    virtual void updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const = 0;
};

// The picker also implements ResvanaDetailPicker. Null for types that have none.
std::shared_ptr<UIPickerView> makePickerForType(ResvanaDetailType type);
// Its name in timing events.
QString pickerNameForType(ResvanaDetailType type);
