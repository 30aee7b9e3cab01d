#include "Core/Networking/Requests/Property/RZKGetBlockAvailabilityRequestConfig.h"

RZKGetBlockAvailabilityRequestConfig::RZKGetBlockAvailabilityRequestConfig(QDate arrivalDate, QDate departureDate,
                                                                           const std::vector<qint64> &hotelIds)
    : arrivalDate(arrivalDate), departureDate(departureDate), hotelIds(hotelIds)
{
}

const Fields &RZKGetBlockAvailabilityRequestConfig::fields() const
{
    using Self = RZKGetBlockAvailabilityRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("arrival_date", &Self::arrivalDate),
        field("departure_date", &Self::departureDate),
        field("hotel_ids", &Self::hotelIds),
        field("app_supports_custom_policies", &Self::appSupportsCustomPolicies),
        field("bb_rewards_partner_id", &Self::bbRewardsPartnerId),
        field("detail_level", &Self::detailLevel),
        field("guest_qty", &Self::guestQty),
        field("include_addon_type", &Self::includeAddonType),
        field("include_cancellation_special_condition", &Self::includeCancellationSpecialCondition),
        field("include_just_booked", &Self::includeJustBooked),
        field("include_mealplan", &Self::includeMealplan),
        field("include_net_price", &Self::includeNetPrice),
        field("include_rack_rate_savings", &Self::includeRackRateSavings),
        field("include_room_highlights", &Self::includeRoomHighlights),
        field("include_smoking_status", &Self::includeSmokingStatus),
        field("lumaro_freebies", &Self::lumaroFreebies),
        field("no_html", &Self::noHtml),
        field("price_breakdown_version", &Self::priceBreakdownVersion),
        field("rec_bed_type", &Self::recBedType),
        field("rec_children_age", &Self::recChildrenAge),
        field("rec_children_qty", &Self::recChildrenQty),
        field("rec_guest_qty", &Self::recGuestQty),
        field("rec_mealplan", &Self::recMealplan),
        field("rec_refundable", &Self::recRefundable),
        field("rec_version", &Self::recVersion),
        field("recommend_for", &Self::recommendFor),
        field("show_addons", &Self::showAddons),
        field("show_address_required", &Self::showAddressRequired),
        field("show_all_extra_charges", &Self::showAllExtraCharges),
        field("show_deals", &Self::showDeals),
        field("show_extra_charges", &Self::showExtraCharges),
        field("show_hotel_lumaro_status", &Self::showHotelLumaroStatus),
        field("show_if_class_is_estimated", &Self::showIfClassIsEstimated),
        field("show_if_domestic_rate", &Self::showIfDomesticRate),
        field("show_if_no_cc_allowed", &Self::showIfNoCcAllowed),
        field("show_last_reservation_text", &Self::showLastReservationText),
        field("show_max_children_free", &Self::showMaxChildrenFree),
        field("show_max_children_free_age", &Self::showMaxChildrenFreeAge),
        field("show_meta_mealplans", &Self::showMetaMealplans),
        field("show_price_with_no_lumaro", &Self::showPriceWithNoLumaro),
        field("show_spoken_languages", &Self::showSpokenLanguages),
        field("travel_purpose", &Self::travelPurpose),
        field("units", &Self::units),
        field("use_direct_payment", &Self::useDirectPayment),
    });
    return table;
}
