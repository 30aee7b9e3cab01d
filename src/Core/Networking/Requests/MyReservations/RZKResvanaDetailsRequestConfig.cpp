#include "Core/Networking/Requests/MyReservations/RZKResvanaDetailsRequestConfig.h"

const Fields &RZKResvanaDetailsRequestConfig::fields() const
{
    using Self = RZKResvanaDetailsRequestConfig;
    static const Fields table = RZKRequestConfig1::fields().with({
        field("add_guest_review_rating", &Self::addGuestReviewRating),
        field("app_supports_custom_policies", &Self::appSupportsCustomPolicies),
        field("attractions_info", &Self::attractionsInfo),
        field("checkin_checkout_data", &Self::checkinCheckoutData),
        field("city_image", &Self::cityImage),
        field("current_resvana_times", &Self::currentResvanaTimes),
        field("fee_reduction_tag", &Self::feeReductionTag),
        field("lumaro_freebies", &Self::lumaroFreebies),
        field("in_trip_actions", &Self::inTripActions),
        field("last_sync", &Self::lastSync),
        field("localized_info", &Self::localizedInfo),
        field("msg_fe_messenger_killswitch", &Self::msgFeMessengerKillswitch),
        field("return_next_trips", &Self::returnNextTrips),
        field("show_additional_info", &Self::showAdditionalInfo),
        field("show_additional_photos", &Self::showAdditionalPhotos),
        field("show_addons", &Self::showAddons),
        field("show_cancelled", &Self::showCancelled),
        field("show_cancelled_by_hotel", &Self::showCancelledByHotel),
        field("show_direct_payment_info", &Self::showDirectPaymentInfo),
        field("show_extra_charges", &Self::showExtraCharges),
        field("show_lumaro_identifier", &Self::showLumaroIdentifier),
        field("show_hotel_important_info", &Self::showHotelImportantInfo),
        field("show_hotel_important_info_with_codes", &Self::showHotelImportantInfoWithCodes),
        field("show_payment_timeline", &Self::showPaymentTimeline),
        field("show_reservation_search_data", &Self::showReservationSearchData),
        field("show_review_invitations", &Self::showReviewInvitations),
        field("show_transfer_by_resvana", &Self::showTransferByResvana),
        field("show_travel_purpose", &Self::showTravelPurpose),
        field("show_wayfinder_info", &Self::showWayfinderInfo),
        field("transport_info", &Self::transportInfo),
        field("uber", &Self::uber),
        field("uber_transport_info", &Self::uberTransportInfo),
        field("use_hotel_language", &Self::useHotelLanguage),
        field("xml_cancellation_info", &Self::xmlCancellationInfo),
    });
    return table;
}
