/*
 * Pairs the tags of time, distance and count texts with the types of their values. UnitText.cpp
 * builds its distances and relative times from these.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString> localizedFromSomeTime{"from_some_time"_tag};
inline constexpr LocalizedString<QString> localizedFromTime{"from_time"_tag};
inline constexpr LocalizedString<QString, QString> localizedFromUntilTime{"from_until_time"_tag};
inline constexpr LocalizedPlural<QString, QString> localizedIosSrNumNights{"ios_sr_num_nights"_tag};
inline constexpr LocalizedString<QString, QString> localizedKmFrom{"km_from"_tag};
inline constexpr LocalizedString<QString, QString, QString> localizedMilesFrom{"miles_from"_tag};
inline constexpr LocalizedPlural<> localizedNGuestReviews{"n_guest_reviews"_tag};
inline constexpr LocalizedPlural<> localizedNHotels{"n_hotels"_tag};
inline constexpr LocalizedString<QString> localizedNKm{"n_km"_tag};
inline constexpr LocalizedString<QString> localizedNMls{"n_mls"_tag};
/* Takes the formatted number first and the translated unit second, as distanceString() passes
   them. */
inline constexpr LocalizedString<QString, QString> localizedNumberWithUnit{"number_with_unit"_tag};
/* The count is passed twice: first to choose the form, then as the last value, because a plural
   with other values does not add its number to them. */
inline constexpr LocalizedPlural<QString, int> localizedRelativeDateFormat{"relative_date_format"_tag};
inline constexpr LocalizedString<QString> localizedToSomeTime{"to_some_time"_tag};
inline constexpr LocalizedString<QString> localizedUntilTime{"until_time"_tag};
