/*
 * Declares the city page texts, plain and plural, and one startup message. The type parameters
 * give the string arguments in order; for plurals the count comes on top of them.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString> localizedIosCityPageCallToActionButtonTitle{
    "ios_city_page_call_to_action_button_title"_tag};
inline constexpr LocalizedString<QString> localizedIosCityPageEndorsementsLoveFor{
    "ios_city_page_endorsements_love_for"_tag};
inline constexpr LocalizedPlural<QString, QString> localizedIosCityPageNTravelersRecommended{
    "ios_city_page_n_travelers_recommended"_tag};
inline constexpr LocalizedString<QString> localizedIosCityPageOtherTravelersThink{
    "ios_city_page_other_travelers_think"_tag};
inline constexpr LocalizedPlural<QString> localizedIosCityPageSuggestionsTitle{"ios_city_page_suggestions_title"_tag};

inline QString localizedIosStartupFactChooseDreamStay()
{
    /* Fixed here and independent of "usp_hotel_count" in SellingPoints.cpp, so updating one leaves
       the other as it is. */
    constexpr int properties = 946502;
    return pluralizedStringForTag("ios_startup_fact_choose_dream_stay", properties);
}
