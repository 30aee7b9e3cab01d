/*
 * Maps the JSON keys of a room block, and of the small objects nested in it, to struct members.
 * Each fields() override builds one static table: it starts from the table of RZJSONWrapper and
 * adds an entry per key, which pairs the key's text with a pointer to member. Code that holds just
 * a RZJSONWrapper reference reaches the table of the actual type through the virtual call. The
 * tables describe members and hold no values, so one table serves every object of its type.
 */
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlock.h"

// The table is built on the first call and returned by reference from then on. It is shared by all
// objects of the type, so an entry must not depend on the state of the object that happens to be
// asked first.
const Fields &RZJSONRoomBlockAddon::fields() const
{
    using Self = RZJSONRoomBlockAddon;
    // The qualified call skips virtual dispatch and yields the base class's table. A plain
    // fields() would enter this same override again while its static is still being initialized,
    // which is undefined behaviour.
    static const Fields table = RZJSONWrapper::fields().with({
        field("addon_id", &Self::addon_id),
        field("currency", &Self::currency),
        field("label", &Self::label),
        field("price_mode", &Self::price_mode),
        field("price_per_unit", &Self::price_per_unit),
        field("text", &Self::text),
        field("type", &Self::type),
    });
    return table;
}

const Fields &RZJSONRoomBlockPhoto::fields() const
{
    using Self = RZJSONRoomBlockPhoto;
    // The image size is part of the key, so a further size needs both an entry here and a member
    // of its own.
    static const Fields table = RZJSONWrapper::fields().with({
        field("photo_id", &Self::photo_id),
        field("url_640x200", &Self::url_640x200),
        field("url_max300", &Self::url_max300),
        field("url_original", &Self::url_original),
        field("url_square60", &Self::url_square60),
    });
    return table;
}

const Fields &RZJSONRoomBlockRackRate::fields() const
{
    using Self = RZJSONRoomBlockRackRate;
    static const Fields table = RZJSONWrapper::fields().with({
        field("currency", &Self::currency),
        field("price", &Self::price),
    });
    return table;
}

const Fields &RZJSONRoomBlockRackRateSavings::fields() const
{
    using Self = RZJSONRoomBlockRackRateSavings;
    // A table with one entry still extends the base table, so that whatever the base class
    // registers is kept.
    static const Fields table = RZJSONWrapper::fields().with({
        field("saving_percentage", &Self::saving_percentage),
    });
    return table;
}

const Fields &RZJSONRoomBlockBenefits::fields() const
{
    using Self = RZJSONRoomBlockBenefits;
    // The key is id but the member is _id. The string has to match the JSON, while the member can
    // be renamed without changing what is read.
    static const Fields table = RZJSONWrapper::fields().with({
        field("id", &Self::_id),
        field("icon", &Self::icon),
        field("translated_name", &Self::translated_name),
    });
    return table;
}

const Fields &RZJSONRoomBlockHighlights::fields() const
{
    using Self = RZJSONRoomBlockHighlights;
    static const Fields table = RZJSONWrapper::fields().with({
        field("icon", &Self::icon),
        field("translated_name", &Self::translated_name),
    });
    return table;
}

// Nested objects and lists are ordinary entries here. Their own keys come from the fields() of
// their types, so a new key of a photo, for example, belongs in the table of RZJSONRoomBlockPhoto
// and not in this one.
const Fields &RZJSONRoomBlock::fields() const
{
    using Self = RZJSONRoomBlock;
    // Just incremental_price and rack_rate are marked as required; the other entries leave their
    // members optional. A new member of the struct has no link to the JSON until it gets an entry
    // here.
    static const Fields table = RZJSONWrapper::fields().with({
        field("addon", &Self::addon),
        field("avg_price", &Self::avg_price),
        field("babycots_available", &Self::babycots_available),
        field("babycots_available_amount", &Self::babycots_available_amount),
        field("bed_configurations", &Self::bed_configurations),
        field("block_id", &Self::block_id),
        field("block_text", &Self::block_text),
        field("breakfast_included", &Self::breakfast_included),
        field("cancellation_special_condition", &Self::cancellation_special_condition),
        field("deposit_required", &Self::deposit_required),
        field("extrabed_available", &Self::extrabed_available),
        field("extrabed_available_amount", &Self::extrabed_available_amount),
        field("filtered_by_search_categories", &Self::filtered_by_search_categories),
        field("flash_deal_end_time", &Self::flash_deal_end_time),
        field("flash_deal_type", &Self::flash_deal_type),
        field("flash_percentage", &Self::flash_percentage),
        field("incremental_price", &Self::incremental_price).required(),
        field("is_domestic_rate", &Self::is_domestic_rate),
        field("is_flash_deal", &Self::is_flash_deal),
        field("is_lumaro_deal", &Self::is_lumaro_deal),
        field("is_last_minute_deal", &Self::is_last_minute_deal),
        field("is_smart_deal", &Self::is_smart_deal),
        field("just_booked", &Self::just_booked),
        field("last_minute_deal_percentage", &Self::last_minute_deal_percentage),
        field("max_children_free", &Self::max_children_free),
        field("max_children_free_age", &Self::max_children_free_age),
        field("max_occupancy", &Self::max_occupancy),
        field("mealplan", &Self::mealplan),
        field("min_price", &Self::min_price),
        field("name", &Self::name),
        field("offered_bed_types", &Self::offered_bed_types),
        field("photos", &Self::photos),
        field("rack_rate", &Self::rack_rate).required(),
        field("rack_rate_savings", &Self::rack_rate_savings),
        field("recommend_block", &Self::recommend_block),
        field("refundable", &Self::refundable),
        field("refundable_until", &Self::refundable_until),
        field("room_benefits", &Self::room_benefits),
        field("room_count", &Self::room_count),
        field("room_highlights", &Self::room_highlights),
        field("room_id", &Self::room_id),
        field("room_name", &Self::room_name),
        field("room_surface_in_feet2", &Self::room_surface_in_feet2),
        field("room_surface_in_m2", &Self::room_surface_in_m2),
        field("saving_full_price", &Self::saving_full_price),
        field("saving_percentage", &Self::saving_percentage),
        field("saving_price", &Self::saving_price),
        field("smoking", &Self::smoking),
        field("urgency", &Self::urgency),
    });
    return table;
}
