/*
 * Declares a room block as plain data, together with the add-on, photo, rate, benefit and
 * highlight objects that it contains. Repeated objects are held in an RZJSONList, single ones
 * through a shared pointer to const, and simple values directly with a default. Each struct
 * overrides fields() to tell which JSON key belongs to which member.
 */
#pragma once

#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockBedConfiguration.h"
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockIncrementalPrice.h"
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockText.h"

struct RZJSONRoomBlockAddon : RZJSONWrapper
{
    QString addon_id;
    QString currency;
    QString label;
    QString price_mode;
    /* Arithmetic members need the initializer, as they would otherwise be indeterminate. A price
       of 0 therefore also stands for a key that was never read. */
    double price_per_unit = 0;
    QString text;
    int type = 0;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockPhoto : RZJSONWrapper
{
    qint64 photo_id = 0;
    QUrl url_640x200;
    QUrl url_max300;
    QUrl url_original;
    QUrl url_square60;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockRackRate : RZJSONWrapper
{
    QString currency;
    double price = 0;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockRackRateSavings : RZJSONWrapper
{
    double saving_percentage = 0;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockBenefits : RZJSONWrapper
{
    /* A string here, unlike the numeric photo_id of a photo. */
    QString _id;
    QString icon;
    QString translated_name;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockHighlights : RZJSONWrapper
{
    QString icon;
    QString translated_name;

    const Fields &fields() const override;
};

struct RZJSONRoomBlock : RZJSONWrapper
{
    RZJSONList<RZJSONRoomBlockAddon> addon;
    double avg_price = 0;
    /* The flag and the amount come from separate keys, and the struct doesn't tie them together:
       one can be set without the other. */
    bool babycots_available = false;
    int babycots_available_amount = 0;
    RZJSONList<RZJSONRoomBlockBedConfiguration> bed_configurations;
    QString block_id;
    /* Null until set, so test it before use. The same goes for min_price and rack_rate_savings. */
    std::shared_ptr<const RZJSONRoomBlockText> block_text;
    bool breakfast_included = false;
    bool cancellation_special_condition = false;
    bool deposit_required = false;
    bool extrabed_available = false;
    int extrabed_available_amount = 0;
    bool filtered_by_search_categories = false;
    /* A default QDateTime is invalid, so isValid() tells whether there is an end time.
       refundable_until works the same way. */
    QDateTime flash_deal_end_time;
    QString flash_deal_type;
    int flash_percentage = 0;
    RZJSONList<RZJSONRoomBlockIncrementalPrice> incremental_price;
    bool is_domestic_rate = false;
    bool is_flash_deal = false;
    bool is_lumaro_deal = false;
    bool is_last_minute_deal = false;
    bool is_smart_deal = false;
    bool just_booked = false;
    int last_minute_deal_percentage = 0;
    int max_children_free = 0;
    int max_children_free_age = 0;
    int max_occupancy = 0;
    QString mealplan;
    /* A single price of the same type as the elements of incremental_price. */
    std::shared_ptr<const RZJSONRoomBlockIncrementalPrice> min_price;
    QString name;
    QStringList offered_bed_types;
    RZJSONList<RZJSONRoomBlockPhoto> photos;
    RZJSONList<RZJSONRoomBlockRackRate> rack_rate;
    std::shared_ptr<const RZJSONRoomBlockRackRateSavings> rack_rate_savings;
    bool recommend_block = false;
    bool refundable = false;
    QDateTime refundable_until;
    RZJSONList<RZJSONRoomBlockBenefits> room_benefits;
    int room_count = 0;
    RZJSONList<RZJSONRoomBlockHighlights> room_highlights;
    QString room_id;
    QString room_name;
    double room_surface_in_feet2 = 0;
    double room_surface_in_m2 = 0;
    double saving_full_price = 0;
    /* Separate from the saving_percentage inside rack_rate_savings, which has a key of its own in
       the nested object. */
    double saving_percentage = 0;
    double saving_price = 0;
    int smoking = 0;
    QString urgency;

    const Fields &fields() const override;
};
