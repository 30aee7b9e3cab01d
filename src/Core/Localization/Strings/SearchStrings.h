/*
 * Pairs the tags of search form and search failure texts with the types of their values; just one
 * of them chooses its form by a number.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString> localizedCheckingAvailability{"checking_availability"_tag};
inline constexpr LocalizedString<int> localizedIosGroupSearchChildAgeHeader{"ios_group_search_child_age_header"_tag};
inline constexpr LocalizedString<int> localizedIosGroupSearchChildCount{"ios_group_search_child_count"_tag};
inline constexpr LocalizedPlural<> localizedIosSpotlightUfiLpChoose{"ios_spotlight_ufi_lp_choose"_tag};
inline constexpr LocalizedString<QString, QString> localizedLocationNotAccurateMessage{
    "location_not_accurate_message"_tag};
/* Takes one string more than the variant without an address, so a caller that has no address
   should use that one instead of passing an empty value. */
inline constexpr LocalizedString<QString, QString, QString> localizedLocationNotAccurateMessageWithAddress{
    "location_not_accurate_message_with_address"_tag};
inline constexpr LocalizedString<QString> localizedNoHotelsMessage2{"no_hotels_message_2"_tag};
inline constexpr LocalizedString<QString> localizedNotAvailableMessage{"not_available_message"_tag};
