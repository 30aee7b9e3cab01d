#pragma once

#include "Core/Localization/TranslatedStrings.h"

// Translated strings with typed arguments: localizedCityInRegion(region, country), localizedIosSrNumNights(nights,
// checkin, checkout).
template <class... Values>
struct LocalizedString
{
    TranslationTag tag;

    QString operator()(const Values &...values) const { return translatedStringForTag(tag, values...); }
};

// Selects the plural form by the first argument.
template <class... Values>
struct LocalizedPlural
{
    TranslationTag tag;

    QString operator()(int count, const Values &...values) const
    {
        return pluralizedStringForTag(tag, count, values...);
    }
};

inline constexpr LocalizedString<QString> localizedAddressNonAlphabetic{"address_non_alphabetic"_tag},
    localizedAirportInCountry{"airport_in_country"_tag},
    localizedBbIosToolCompanyResvana{"bb_ios_tool_company_resvana"_tag},
    localizedBbIosToolPrivateResvana{"bb_ios_tool_private_resvana"_tag}, localizedCalEventTitle{"cal_event_title"_tag},
    localizedCheckingAvailability{"checking_availability"_tag}, localizedCityIn{"city_in"_tag},
    localizedCsPhone{"cs_phone"_tag},
    localizedCustomerServiceInternationalNumber{"customer_service_international_number"_tag},
    localizedCustomerServiceMailMessage{"customer_service_mail_message"_tag},
    localizedDiscountPercentageFormat{"discount_percentage_format"_tag}, localizedDistrictIn{"district_in"_tag},
    localizedExcluded{"excluded"_tag},
    localizedFbYouveDisconnectedFromFacebook{"fb_youve_disconnected_from_facebook"_tag},
    localizedFbYouveDisconnectedFromFacebookNoPassword{"fb_youve_disconnected_from_facebook_no_password"_tag},
    localizedFiltersHaveBeenAppliedIos{"filters_have_been_applied_ios"_tag},
    localizedFormIncompleteMessage{"form_incomplete_message"_tag},
    localizedFormTooshortMessage{"form_tooshort_message"_tag}, localizedFromSomeTime{"from_some_time"_tag},
    localizedFromTime{"from_time"_tag}, localizedIncluded{"included"_tag},
    localizedIosBp2CheckCcTypeZhcn{"ios_bp2_check_cc_type_zhcn"_tag},
    localizedIosCityPageCallToActionButtonTitle{"ios_city_page_call_to_action_button_title"_tag},
    localizedIosCityPageEndorsementsLoveFor{"ios_city_page_endorsements_love_for"_tag},
    localizedIosCityPageOtherTravelersThink{"ios_city_page_other_travelers_think"_tag},
    localizedIosCitySecretsTip{"ios_city_secrets_tip"_tag},
    localizedIosConfirmationPageManagedPaymentPaymentReference{"ios_confirmation_page_rmp_payment_reference"_tag},
    localizedIosExplorerDistanceAway{"ios_explorer_distance_away"_tag},
    localizedIosExplorerDistanceAwayInCity{"ios_explorer_distance_away_in_city"_tag},
    localizedIosExplorerDistanceAwayShort{"ios_explorer_distance_away_short"_tag},
    localizedIosExplorerMinuteAwayInCity{"ios_explorer_minute_away_in_city"_tag},
    localizedIosGuidesFavouritesEmpty{"ios_guides_favourites_empty"_tag},
    localizedIosGuidesLpSavedplacesHeader{"ios_guides_lp_savedplaces_header"_tag},
    localizedIosGuidesLpSayHelloHeader{"ios_guides_lp_say_hello_header"_tag},
    localizedIosGuidesSuburbsConf{"ios_guides_suburbs_conf"_tag},
    localizedIosGuidesSuburbsLpSub{"ios_guides_suburbs_lp_sub"_tag},
    localizedIosGuidesSuburbsResvanaCta{"ios_guides_suburbs_resvana_cta"_tag},
    localizedIosHpFreeCancelDate{"ios_hp_free_cancel_date"_tag},
    localizedIosHpFreeCancelToday{"ios_hp_free_cancel_today"_tag},
    localizedIosHpFreeCancelTomorrow{"ios_hp_free_cancel_tomorrow"_tag},
    localizedIosManagedPaymentPaidVia{"ios_rmp_paid_via"_tag},
    localizedIosManagedPaymentPercentageCompleted{"ios_rmp_percentage_completed"_tag},
    localizedIosNewMnHelloUn{"ios_new_mn_hello_un"_tag},
    localizedIosP2gRerequestDisclaimer{"ios_p2g_rerequest_disclaimer"_tag},
    localizedIosP2gRerequestDisclaimerSameBedConfiguration{"ios_p2g_rerequest_disclaimer_same_bed_configuration"_tag},
    localizedIosP2gUiPropertyWillReplyReassurance{"ios_p2g_ui_property_will_reply_reassurance"_tag},
    localizedIosPbOptionDownloadGuide{"ios_pb_option_download_guide"_tag},
    localizedIosPbYourStayInCity{"ios_pb_your_stay_in_city"_tag},
    localizedIosResvanasHelloName{"ios_resvanas_hello_name"_tag},
    localizedIosShareMailSubjectLine{"ios_share_mail_subject_line"_tag},
    localizedIosUgcPoiHowWouldYouRate{"ios_ugc_poi_how_would_you_rate"_tag}, localizedIslandIn{"island_in"_tag},
    localizedLastUpdate{"last_update"_tag}, localizedLuHelpCentreConfirmCall{"lu_help_centre_confirm_call"_tag},
    localizedLumaroBpMessageIos{"lumaro_bp_message_ios"_tag}, localizedMailFriendSubject{"mail_friend_subject"_tag},
    localizedNoHotelsMessage2{"no_hotels_message_2"_tag}, localizedNotAvailableMessage{"not_available_message"_tag},
    localizedP2gIosDirectMsgStatusSent{"p2g_ios_direct_msg_status_sent"_tag},
    localizedPbNpsScoreRecommend{"pb_nps_score_recommend"_tag},
    localizedPbSaveProfileFailedMsgInvalidFields{"pb_save_profile_failed_msg_invalid_fields"_tag},
    localizedPbWayfinderRoutingAvailableInformation{"pb_wayfinder_routing_available_information"_tag},
    localizedPbWayfinderTooFarAway{"pb_wayfinder_too_far_away"_tag},
    localizedPhotoUploadHiName{"photo_upload_hi_name"_tag},
    localizedPhotoUploadUserFocusedPush{"photo_upload_user_focused_push"_tag},
    localizedPhotoUploadUserThankYouName{"photo_upload_user_thank_you_name"_tag},
    localizedProvinceIn{"province_in"_tag}, localizedRatedScore{"rated_score"_tag}, localizedRegionIn{"region_in"_tag},
    localizedResvanaErrorCctype{"resvana_error_cctype"_tag}, localizedSortedBy{"sorted_by"_tag},
    localizedToSomeTime{"to_some_time"_tag}, localizedTotalPrice{"total_price"_tag},
    localizedUntilTime{"until_time"_tag};

inline constexpr LocalizedString<QString, QString> localizedAirportIn{"airport_in"_tag},
    localizedCityInRegion{"city_in_region"_tag}, localizedCustomerServiceFromNumber{"customer_service_from_number"_tag},
    localizedHotelIn{"hotel_in"_tag}, localizedIosBbAddressSearchAddress{"ios_bb_address_search_address"_tag},
    localizedIosBbAddressSearchLocationAddress{"ios_bb_address_search_location_address"_tag},
    localizedIosBbSearchResultsDistanceDestination{"ios_bb_search_results_distance_destination"_tag},
    localizedIosCheckinTimeSrFmt{"ios_checkin_time_sr_fmt"_tag},
    localizedIosConfirmationPageManagedPaymentConfirmedWithCard{"ios_confirmation_page_rmp_confirmed_with_card"_tag},
    localizedIosConfirmationPageManagedPaymentPaidWithCard{"ios_confirmation_page_rmp_paid_with_card"_tag},
    localizedIosLanguageDialbxMessage{"ios_language_dialbx_message"_tag},
    localizedIosP2gEntrypointCheckinoutDates{"ios_p2g_entrypoint_checkinout_dates"_tag},
    localizedIosSrReviewScoreGeneric{"ios_sr_review_score_generic"_tag}, localizedKmFrom{"km_from"_tag},
    localizedLocationNotAccurateMessage{"location_not_accurate_message"_tag},
    localizedResvanaformFieldnameOptional{"resvanaform_fieldname_optional"_tag},
    localizedReviewerNameReviewerType{"reviewer_name (reviewer_type)"_tag};

inline constexpr LocalizedString<QString, QString, QString> localizedCalEventNotes{"cal_event_notes"_tag},
    localizedIosBpRoomAddonFormulaV2{"ios_bp_room_addon_formula_v2"_tag},
    localizedIosCalEventNotesIpad{"ios_cal_event_notes_ipad"_tag},
    localizedLocationNotAccurateMessageWithAddress{"location_not_accurate_message_with_address"_tag},
    localizedMilesFrom{"miles_from"_tag};

inline constexpr LocalizedString<QString, QString, QString, QString> localizedExtraChargesText{
    "extra_charges_text"_tag};

inline constexpr LocalizedString<int> localizedBsDealReinforcementSubtitle{"bs_deal_reinforcement_subtitle"_tag},
    localizedBsDealReinforcementSubtitle2{"bs_deal_reinforcement_subtitle2"_tag},
    localizedIosGroupSearchChildAgeHeader{"ios_group_search_child_age_header"_tag},
    localizedIosGroupSearchChildCount{"ios_group_search_child_count"_tag},
    localizedIosHpPercentMatchForYou{"ios_hp_percent_match_for_you"_tag},
    localizedIosSrDealsPercentageOff{"ios_sr_deals_percentage_off"_tag},
    localizedIosSrPercentMatchForYou{"ios_sr_percent_match_for_you"_tag},
    localizedIphoneSrLowAvailabilityCurrentLocation{"iphone_sr_low_availability_current_location"_tag},
    localizedNearbyCitiesNum{"nearby_cities_(num)"_tag}, localizedResvanaErrorCvc{"resvana_error_cvc"_tag};

inline constexpr LocalizedString<int, int> localizedFilteredHotelsTitle{"filtered_hotels_title"_tag};

inline constexpr LocalizedString<double> localizedNKm{"n_km"_tag}, localizedNMls{"n_mls"_tag};

inline constexpr LocalizedString<int, QString> localizedBbAirlineBonusCompactFormat{
    "bb_airline_bonus_compact_format"_tag},
    localizedExtendRadiusNew{"extend_radius_new"_tag},
    localizedIosSrLowAvailabilityMessage{"ios_sr_low_availability_message"_tag},
    localizedIosSrLowAvailabilityMessageAddress{"ios_sr_low_availability_message_address"_tag},
    localizedRelativeDateFormat{"relative_date_format"_tag}, localizedSearchingWithin{"searching_within"_tag},
    localizedStayingForNightsSafe{"staying_for_nights_safe"_tag};

inline constexpr LocalizedString<int, QString, QString> localizedExtendRadiusMiles{"extend_radius_miles"_tag},
    localizedSearchingWithinMiles{"searching_within_miles"_tag};

inline constexpr LocalizedString<int, int, QString> localizedShownNHotels{"shown_n_hotels"_tag};

inline constexpr LocalizedString<QString, int, QString> localizedPriceFilterFormatFrom{"price_filter_format_from"_tag},
    localizedPriceFilterFormatUpTo{"price_filter_format_up_to"_tag};

inline constexpr LocalizedString<QString, QString, int, QString> localizedPriceFilterFormat{"price_filter_format"_tag};

inline constexpr LocalizedPlural<> localizedBasedOn{"based_on"_tag},
    localizedGuestsPerRoomWarning2{"guests_per_room_warning_2"_tag},
    localizedGuestsPerRoomWarning3{"guests_per_room_warning_3"_tag},
    localizedIosSpotlightUfiLpChoose{"ios_spotlight_ufi_lp_choose"_tag}, localizedNGuestReviews{"n_guest_reviews"_tag},
    localizedNHotels{"n_hotels"_tag}, localizedNightsFrom{"nights_from"_tag},
    localizedNoReviewsMessage{"no_reviews_message"_tag}, localizedScoreFrom{"score_from"_tag},
    localizedSeeAllReviews{"see_all_reviews"_tag}, localizedSrLocNumPropertiesZhcn{"sr_loc_num_properties_zhcn"_tag};

inline constexpr LocalizedPlural<QString> localizedIosCityPageSuggestionsTitle{"ios_city_page_suggestions_title"_tag},
    localizedIosExplorerMinuteAway{"ios_explorer_minute_away"_tag},
    localizedIosExplorerMinuteAwayShort{"ios_explorer_minute_away_short"_tag},
    localizedIosGuidesLpYourResvanaNights{"ios_guides_lp_your_resvana_nights"_tag},
    localizedIosPbOptionReadGuide{"ios_pb_option_read_guide"_tag},
    localizedIosResvanasNightsInCity{"ios_resvanas_nights_in_city"_tag},
    localizedIosRtGalleryPriceForNights{"ios_rt_gallery_price_for_nights"_tag};

inline constexpr LocalizedPlural<QString, QString> localizedIosCityPageNTravelersRecommended{
    "ios_city_page_n_travelers_recommended"_tag},
    localizedIosSrNumNights{"ios_sr_num_nights"_tag};

inline constexpr LocalizedPlural<double> localizedIosBpLocationExcellentWReviews{
    "ios_bp_location_excellent_w_reviews"_tag},
    localizedIosBpLocationGoodWReviews{"ios_bp_location_good_w_reviews"_tag};

// Of the three steps of a reservation.
inline QString localizedResvanaTitle(int step)
{
    return translatedStringForTag("resvana_title", step, 3);
}

inline QString localizedIosStartupFactChooseDreamStay()
{
    constexpr int properties = 946502;
    return pluralizedStringForTag("ios_startup_fact_choose_dream_stay", properties);
}
