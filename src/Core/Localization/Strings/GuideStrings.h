/*
 * Pairs the tags of guide, explorer and language texts with the types of the values that each text
 * takes. A constant is built at compile time and holds no translation; the text can only be looked
 * up when the constant is called with its values, so it follows the application's language at that
 * moment. Because the constants are inline, all sources that include the header share one object
 * for each.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<QString> localizedIosCitySecretsTip{"ios_city_secrets_tip"_tag};
inline constexpr LocalizedString<QString> localizedIosExplorerDistanceAway{"ios_explorer_distance_away"_tag};
inline constexpr LocalizedString<QString> localizedIosExplorerDistanceAwayInCity{
    "ios_explorer_distance_away_in_city"_tag};
inline constexpr LocalizedString<QString> localizedIosExplorerDistanceAwayShort{"ios_explorer_distance_away_short"_tag};
inline constexpr LocalizedString<QString> localizedIosExplorerDownloadCheckIn{"ios_explorer_download_check_in"_tag};
/* A plural is called with the number first and the listed values after it. The number selects the
   form, which the distance texts above do not need, so they are ordinary strings. */
inline constexpr LocalizedPlural<QString> localizedIosExplorerMinuteAway{"ios_explorer_minute_away"_tag};
inline constexpr LocalizedString<QString> localizedIosExplorerMinuteAwayInCity{"ios_explorer_minute_away_in_city"_tag};
inline constexpr LocalizedPlural<QString> localizedIosExplorerMinuteAwayShort{"ios_explorer_minute_away_short"_tag};
inline constexpr LocalizedString<QString> localizedIosGuidesFavouritesEmpty{"ios_guides_favourites_empty"_tag};
inline constexpr LocalizedString<QString> localizedIosGuidesLpSavedplacesHeader{"ios_guides_lp_savedplaces_header"_tag};
inline constexpr LocalizedString<QString> localizedIosGuidesLpSayHelloHeader{"ios_guides_lp_say_hello_header"_tag};
inline constexpr LocalizedPlural<QString> localizedIosGuidesLpYourResvanaNights{
    "ios_guides_lp_your_resvana_nights"_tag};
inline constexpr LocalizedString<QString> localizedIosGuidesSuburbsConf{"ios_guides_suburbs_conf"_tag};
inline constexpr LocalizedString<QString> localizedIosGuidesSuburbsLpSub{"ios_guides_suburbs_lp_sub"_tag};
inline constexpr LocalizedString<QString> localizedIosGuidesSuburbsResvanaCta{"ios_guides_suburbs_resvana_cta"_tag};
inline constexpr LocalizedString<QString, QString> localizedIosLanguageDialbxMessage{"ios_language_dialbx_message"_tag};
inline constexpr LocalizedString<QString> localizedIosUgcPoiHowWouldYouRate{"ios_ugc_poi_how_would_you_rate"_tag};
