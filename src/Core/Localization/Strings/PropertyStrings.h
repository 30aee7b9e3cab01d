/*
 * Pairs the tags of property, review, price and sharing texts with the types of their values. The
 * argument list decides who formats a number: an int goes in as it is, a QString must arrive
 * formatted, and a plural also uses its leading number to choose the form.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

/* An empty list means that the number is the only argument. */
inline constexpr LocalizedPlural<> localizedBasedOn{"based_on"_tag};
inline constexpr LocalizedString<int, QString> localizedBbAirlineBonusCompactFormat{
    "bb_airline_bonus_compact_format"_tag};
inline constexpr LocalizedString<QString> localizedCsPhone{"cs_phone"_tag};
/* Takes text, so the caller formats the percentage first, unlike localizedIosHpPercentMatchForYou,
   which takes the bare int. */
inline constexpr LocalizedString<QString> localizedDiscountPercentageFormat{"discount_percentage_format"_tag};
inline constexpr LocalizedString<QString> localizedExcluded{"excluded"_tag};
/* Four values of the same type: the compiler cannot notice a wrong order, so check the order of
   the placeholders in the text before changing a call. */
inline constexpr LocalizedString<QString, QString, QString, QString> localizedExtraChargesText{
    "extra_charges_text"_tag};
inline constexpr LocalizedPlural<> localizedGuestsPerRoomWarning2{"guests_per_room_warning_2"_tag};
inline constexpr LocalizedPlural<> localizedGuestsPerRoomWarning3{"guests_per_room_warning_3"_tag};
inline constexpr LocalizedString<QString> localizedIncluded{"included"_tag};
inline constexpr LocalizedPlural<QString> localizedIosBpLocationExcellentWReviews{
    "ios_bp_location_excellent_w_reviews"_tag};
inline constexpr LocalizedPlural<QString> localizedIosBpLocationGoodWReviews{"ios_bp_location_good_w_reviews"_tag};
inline constexpr LocalizedString<QString, QString, QString> localizedIosBpRoomAddonFormulaV2{
    "ios_bp_room_addon_formula_v2"_tag};
inline constexpr LocalizedString<QString> localizedIosHpFreeCancelDate{"ios_hp_free_cancel_date"_tag};
inline constexpr LocalizedString<QString> localizedIosHpFreeCancelToday{"ios_hp_free_cancel_today"_tag};
inline constexpr LocalizedString<QString> localizedIosHpFreeCancelTomorrow{"ios_hp_free_cancel_tomorrow"_tag};
inline constexpr LocalizedString<int> localizedIosHpPercentMatchForYou{"ios_hp_percent_match_for_you"_tag};
inline constexpr LocalizedString<QString> localizedIosHpPropertysTime{"ios_hp_propertys_time"_tag};
inline constexpr LocalizedPlural<QString> localizedIosRtGalleryPriceForNights{"ios_rt_gallery_price_for_nights"_tag};
inline constexpr LocalizedString<QString> localizedIosShareMailSubjectLine{"ios_share_mail_subject_line"_tag};
inline constexpr LocalizedString<QString> localizedLumaroBpMessageIos{"lumaro_bp_message_ios"_tag};
inline constexpr LocalizedString<QString> localizedMailFriendSubject{"mail_friend_subject"_tag};
inline constexpr LocalizedPlural<> localizedNoReviewsMessage{"no_reviews_message"_tag};
/* The space and the parentheses belong to the key. TranslationTable finds texts by exact match, so
   a tidier spelling would find nothing. */
inline constexpr LocalizedString<QString, QString> localizedReviewerNameReviewerType{
    "reviewer_name (reviewer_type)"_tag};
inline constexpr LocalizedPlural<> localizedSeeAllReviews{"see_all_reviews"_tag};
