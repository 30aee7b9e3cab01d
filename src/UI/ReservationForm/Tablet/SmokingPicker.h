#pragma once

#include "UI/Presentation/Forms/OptionsPickerView.h"
#include "UI/ReservationForm/Pickers/ResvanaDetailPicker.h"

// A wheel for the smoking preference of a field's room.
class SmokingPicker : public OptionsPickerView, public ResvanaDetailPicker
{
public:
    SmokingPicker();

    void updatePickerFromResvanaDetail(ResvanaDetailBase &detail) override;
    void updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const override;
};

QString smokingPreferenceTitle(SmokingPreference preference);
