/*
 * Sorts the row types by how they are handled, each function testing membership in a fixed list.
 * The picker, switch and keyboard lists don't overlap, and some types, such as StoredCard and
 * BedSelection, are in none of them. ResvanaDetailBase relies on the first two functions to decide
 * which rows to validate.
 */
#include "Core/Reserving/Fields/ResvanaDetailType.h"

#include <algorithm>

bool isEditableType(ResvanaDetailType type)
{
    using enum ResvanaDetailType;
    // Lists the exceptions, so a type added to the enum counts as editable until it is entered
    // here. A required row of that type would then have to pass validate() before the form is
    // submitted.
    static constexpr ResvanaDetailType readOnly[] = {Info,
                                                     Notice,
                                                     Link,
                                                     SmokingPreference,
                                                     RoomConditions,
                                                     SecureZone,
                                                     FreeCancellation,
                                                     SaveCard,
                                                     PaymentScheduleTitle,
                                                     PaymentDetailsItem,
                                                     PaymentScheduleNotice,
                                                     BusinessCard,
                                                     PriceBar,
                                                     BusinessReassurance,
                                                     RequestInvoice,
                                                     RequestPreTripEmail,
                                                     LumaroFreebies,
                                                     Overview,
                                                     TravelGuideTickbox};
    return std::ranges::count(readOnly, type) == 0;
}

bool isPickerType(ResvanaDetailType type)
{
    using enum ResvanaDetailType;
    // These values are chosen and not typed, so shouldValidate() doesn't have them marked when
    // editing ends.
    return type == ExpiryDate || type == Country || type == CardType;
}

bool isSwitchType(ResvanaDetailType type)
{
    using enum ResvanaDetailType;
    static constexpr ResvanaDetailType switches[] = {
        SmokingPreference, Addon, SaveCard, BusinessCard, RequestInvoice, RequestPreTripEmail, TravelGuideTickbox};
    return std::ranges::count(switches, type) > 0;
}

bool isKeyboardType(ResvanaDetailType type)
{
    using enum ResvanaDetailType;
    // A new typed field has to be added here, because a type that isn't listed counts as not
    // typed.
    static constexpr ResvanaDetailType typed[] = {CVC, Text, Name, Number, Email, StayerEmail, Phone, CardNumber, Code};
    return std::ranges::count(typed, type) > 0;
}
