#pragma once

#include "Core/DataModel/Responses/Hotels/RZJSONHotelText.h"
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlock.h"

struct RZJSONHotelLastReservation : RZJSONWrapper
{
    QString country;
    QString countrycode;
    QString time;

    const Fields &fields() const override;
};

struct RZJSONHotelRoomRecommendation : RZJSONWrapper
{
    int adults = 0;
    int babies = 0;
    QString block_id;
    int children = 0;
    double extra_babycots_price = 0;
    double extra_beds_for_adults_price = 0;
    double extra_beds_for_children_price = 0;
    int number_of_extra_beds = 0;
    int number_of_extra_beds_and_babycots_total = 0;
    double total_extra_bed_price = 0;
    double total_extra_bed_price_in_hotel_currency = 0;
    int number_of_extra_babycots = 0;
    double extra_babycots_price_in_hotel_currency = 0;
    int number_of_extra_beds_for_adults = 0;
    double extra_beds_for_adults_price_in_hotel_currency = 0;
    int number_of_extra_beds_for_children = 0;
    double extra_beds_for_children_price_in_hotel_currency = 0;

    const Fields &fields() const override;
};

struct RZJSONHotelAvailability : RZJSONWrapper
{
    bool address_required = false;
    QDate arrival_date;
    RZJSONList<RZJSONRoomBlock> block;
    bool cc_required = false;
    bool cvc_required = false;
    QDate departure_date;
    QDateTime flash_deal_end_time;
    QString flash_deal_type;
    int flash_percentage = 0;
    QStringList lumaro_freebies;
    qint64 hotel_id = 0;
    std::shared_ptr<const RZJSONHotelText> hotel_text;
    bool is_flash_deal = false;
    bool is_lumaro_deal = false;
    std::shared_ptr<const RZJSONHotelLastReservation> last_reservation;
    bool qualifies_for_no_cc_reservation = false;
    bool qualifies_for_no_cc_reservation_extended = false;
    RZJSONList<RZJSONHotelRoomRecommendation> room_recommendation;
    QStringList spoken_languages;
    QString address_trans;
    QString city_trans;
    QString timezone;
    QString price_warning;
    bool is_hotel_veltrano = false;
    QString default_language;
    bool hotel_uses_transfer_by_resvana = false;

    const Fields &fields() const override;
};
