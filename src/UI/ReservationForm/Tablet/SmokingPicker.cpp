/*
 * Offers the two smoking preferences as options and carries the choice between the wheel and the
 * field's booked room. Each option's value is the enum's integer, which is cast back when the
 * choice is read, so both directions must keep using the same numbers.
 */
#include "UI/ReservationForm/Tablet/SmokingPicker.h"

#include "Core/Localization/TranslatedStrings.h"

QString smokingPreferenceTitle(SmokingPreference preference)
{
    return translatedStringForTag(preference == SmokingPreference::Smoking ? "prefer_smoking_room"_tag
                                                                           : "prefer_non_smoking_room"_tag);
}

SmokingPicker::SmokingPicker()
{
    const auto option = [](SmokingPreference preference) {
        return Option{int(preference), smokingPreferenceTitle(preference)};
    };
    setOptions({option(SmokingPreference::NonSmoking), option(SmokingPreference::Smoking)});
}

void SmokingPicker::updatePickerFromResvanaDetail(ResvanaDetailBase &detail)
{
    const BookedRoomInstance *room = detail.bookedRoom();
    // A field without a room, or with any preference but Smoking, starts at NonSmoking.
    const bool smokes = room && room->smokingPreference == SmokingPreference::Smoking;
    setSelectedOption(int(smokes ? SmokingPreference::Smoking : SmokingPreference::NonSmoking));
}

void SmokingPicker::updateResvanaDetailFromPicker(ResvanaDetailBase &detail) const
{
    const auto preference = SmokingPreference(selectedOption().toInt());
    if (BookedRoomInstance *room = detail.bookedRoom())
        room->smokingPreference = preference;
    // The text is set even if there is no room to store the preference in.
    detail.setText(smokingPreferenceTitle(preference));
}
