#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"

const Fields &RZJSONHotelLastReservation::fields() const
{
    using Self = RZJSONHotelLastReservation;
    static const Fields table = RZJSONWrapper::fields().with({
        field("country", &Self::country),
        field("countrycode", &Self::countrycode),
        field("time", &Self::time),
    });
    return table;
}

const Fields &RZJSONHotelRoomRecommendation::fields() const
{
    using Self = RZJSONHotelRoomRecommendation;
    static const Fields table = RZJSONWrapper::fields().with({
        field("adults", &Self::adults),
        field("babies", &Self::babies),
        field("block_id", &Self::block_id),
        field("children", &Self::children),
        field("extra_babycots_price", &Self::extra_babycots_price),
        field("extra_beds_for_adults_price", &Self::extra_beds_for_adults_price),
        field("extra_beds_for_children_price", &Self::extra_beds_for_children_price),
        field("number_of_extra_beds", &Self::number_of_extra_beds),
        field("number_of_extra_beds_and_babycots_total", &Self::number_of_extra_beds_and_babycots_total),
        field("total_extra_bed_price", &Self::total_extra_bed_price),
        field("total_extra_bed_price_in_hotel_currency", &Self::total_extra_bed_price_in_hotel_currency),
        field("number_of_extra_babycots", &Self::number_of_extra_babycots),
        field("extra_babycots_price_in_hotel_currency", &Self::extra_babycots_price_in_hotel_currency),
        field("number_of_extra_beds_for_adults", &Self::number_of_extra_beds_for_adults),
        field("extra_beds_for_adults_price_in_hotel_currency", &Self::extra_beds_for_adults_price_in_hotel_currency),
        field("number_of_extra_beds_for_children", &Self::number_of_extra_beds_for_children),
        field("extra_beds_for_children_price_in_hotel_currency",
              &Self::extra_beds_for_children_price_in_hotel_currency),
    });
    return table;
}

const Fields &RZJSONHotelAvailability::fields() const
{
    using Self = RZJSONHotelAvailability;
    static const Fields table = RZJSONWrapper::fields().with({
        field("address_required", &Self::address_required),
        field("arrival_date", &Self::arrival_date),
        field("block", &Self::block).required(),
        field("cc_required", &Self::cc_required),
        field("cvc_required", &Self::cvc_required),
        field("departure_date", &Self::departure_date),
        field("flash_deal_end_time", &Self::flash_deal_end_time),
        field("flash_deal_type", &Self::flash_deal_type),
        field("flash_percentage", &Self::flash_percentage),
        field("lumaro_freebies", &Self::lumaro_freebies),
        field("hotel_id", &Self::hotel_id),
        field("hotel_text", &Self::hotel_text),
        field("is_flash_deal", &Self::is_flash_deal),
        field("is_lumaro_deal", &Self::is_lumaro_deal),
        field("last_reservation", &Self::last_reservation),
        field("qualifies_for_no_cc_reservation", &Self::qualifies_for_no_cc_reservation),
        field("qualifies_for_no_cc_reservation_extended", &Self::qualifies_for_no_cc_reservation_extended),
        field("room_recommendation", &Self::room_recommendation),
        field("spoken_languages", &Self::spoken_languages),
        field("address_trans", &Self::address_trans),
        field("city_trans", &Self::city_trans),
        field("timezone", &Self::timezone),
        field("price_warning", &Self::price_warning),
        field("is_hotel_veltrano", &Self::is_hotel_veltrano),
        field("default_language", &Self::default_language),
        field("hotel_uses_transfer_by_resvana", &Self::hotel_uses_transfer_by_resvana),
    });
    return table;
}
