/*
 * Pairs the tags of booking, payment, calendar and customer service texts with the types of their
 * values, and adds one function for a title that has a fixed value. The constants leave all values
 * to the caller, whereas the function supplies the total number of steps itself, so that callers
 * cannot disagree about it.
 */
#pragma once

#include "Core/Localization/LocalizedStrings.h"

inline constexpr LocalizedString<int> localizedBsDealReinforcementSubtitle{"bs_deal_reinforcement_subtitle"_tag};
inline constexpr LocalizedString<int> localizedBsDealReinforcementSubtitle2{"bs_deal_reinforcement_subtitle2"_tag};
// Has the same three value types as localizedIosCalEventNotesIpad, so a call that chooses between
// the two compiles with either.
inline constexpr LocalizedString<QString, QString, QString> localizedCalEventNotes{"cal_event_notes"_tag};
inline constexpr LocalizedString<QString> localizedCalEventTitle{"cal_event_title"_tag};
inline constexpr LocalizedString<QString, QString> localizedCustomerServiceFromNumber{
    "customer_service_from_number"_tag};
inline constexpr LocalizedString<QString> localizedCustomerServiceInternationalNumber{
    "customer_service_international_number"_tag};
inline constexpr LocalizedString<QString> localizedCustomerServiceMailMessage{"customer_service_mail_message"_tag};
inline constexpr LocalizedString<QString> localizedFormIncompleteMessage{"form_incomplete_message"_tag};
inline constexpr LocalizedString<QString> localizedFormTooshortMessage{"form_tooshort_message"_tag};
inline constexpr LocalizedString<QString> localizedIosBp2CheckCcTypeZhcn{"ios_bp2_check_cc_type_zhcn"_tag};
inline constexpr LocalizedString<QString, QString, QString> localizedIosCalEventNotesIpad{
    "ios_cal_event_notes_ipad"_tag};
// The tag says rmp where the constant says ManagedPayment. The tag is the key in the translation
// files, so renaming the constant must leave it alone, and a search for one spelling misses the
// other. The same holds for the other ManagedPayment constants below.
inline constexpr LocalizedString<QString, QString> localizedIosConfirmationPageManagedPaymentConfirmedWithCard{
    "ios_confirmation_page_rmp_confirmed_with_card"_tag};
inline constexpr LocalizedString<QString, QString> localizedIosConfirmationPageManagedPaymentPaidWithCard{
    "ios_confirmation_page_rmp_paid_with_card"_tag};
inline constexpr LocalizedString<QString> localizedIosConfirmationPageManagedPaymentPaymentReference{
    "ios_confirmation_page_rmp_payment_reference"_tag};
inline constexpr LocalizedString<QString> localizedIosManagedPaymentPaidVia{"ios_rmp_paid_via"_tag};
// The percentage arrives as text, so the caller decides on its digits and rounding.
inline constexpr LocalizedString<QString> localizedIosManagedPaymentPercentageCompleted{
    "ios_rmp_percentage_completed"_tag};
inline constexpr LocalizedString<QString, QString> localizedIosP2gEntrypointCheckinoutDates{
    "ios_p2g_entrypoint_checkinout_dates"_tag};
inline constexpr LocalizedString<QString> localizedIosP2gRerequestDisclaimer{"ios_p2g_rerequest_disclaimer"_tag};
inline constexpr LocalizedString<QString> localizedIosP2gRerequestDisclaimerSameBedConfiguration{
    "ios_p2g_rerequest_disclaimer_same_bed_configuration"_tag};
inline constexpr LocalizedString<QString> localizedIosP2gUiPropertyWillReplyReassurance{
    "ios_p2g_ui_property_will_reply_reassurance"_tag};
inline constexpr LocalizedString<QString> localizedIosPbOptionDownloadGuide{"ios_pb_option_download_guide"_tag};
// Needs a number before its string, unlike localizedIosPbOptionDownloadGuide, so the two cannot be
// exchanged without changing the call.
inline constexpr LocalizedPlural<QString> localizedIosPbOptionReadGuide{"ios_pb_option_read_guide"_tag};
inline constexpr LocalizedString<QString> localizedIosPbYourStayInCity{"ios_pb_your_stay_in_city"_tag};
inline constexpr LocalizedString<QString> localizedIosResvanasHelloName{"ios_resvanas_hello_name"_tag};
inline constexpr LocalizedPlural<QString> localizedIosResvanasNightsInCity{"ios_resvanas_nights_in_city"_tag};
inline constexpr LocalizedString<QString> localizedP2gIosDirectMsgStatusSent{"p2g_ios_direct_msg_status_sent"_tag};
inline constexpr LocalizedString<QString> localizedPbWayfinderRoutingAvailableInformation{
    "pb_wayfinder_routing_available_information"_tag};
inline constexpr LocalizedString<QString> localizedPbWayfinderTooFarAway{"pb_wayfinder_too_far_away"_tag};
inline constexpr LocalizedString<QString> localizedResvanaErrorCctype{"resvana_error_cctype"_tag};
// The int is only inserted and does not choose a plural form, so one wording has to suit each
// number passed.
inline constexpr LocalizedString<int> localizedResvanaErrorCvc{"resvana_error_cvc"_tag};

// Of the three steps of a reservation.
inline QString localizedResvanaTitle(int step)
{
    // The step fills the first placeholder and the total the second: step 2 passes 2 and 3. The
    // step goes in as given, without an offset or a range check.
    return translatedStringForTag("resvana_title", step, 3);
}
