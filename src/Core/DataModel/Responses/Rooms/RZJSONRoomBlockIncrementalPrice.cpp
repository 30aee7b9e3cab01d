/*
 * Maps the JSON keys of a room price and its extra charges. The three tables follow the nesting of
 * the data: a price has one breakdown, and the breakdown has a list of single charges.
 */
#include "Core/DataModel/Responses/Rooms/RZJSONRoomBlockIncrementalPrice.h"

const Fields &RZJSONRoomBlockExtraCharge::fields() const
{
    using Self = RZJSONRoomBlockExtraCharge;
    // No entry is marked as required, so a charge may come with some of its members still at their
    // defaults.
    static const Fields table = RZJSONWrapper::fields().with({
        field("amount", &Self::amount),
        field("charge_amount", &Self::charge_amount),
        field("charge_price_mode", &Self::charge_price_mode),
        field("charge_price_mode_name", &Self::charge_price_mode_name),
        field("currency", &Self::currency),
        field("excluded", &Self::excluded),
        field("inclusion", &Self::inclusion),
        field("name", &Self::name),
        field("type", &Self::type),
    });
    return table;
}

const Fields &RZJSONRoomBlockExtraCharges::fields() const
{
    using Self = RZJSONRoomBlockExtraCharges;
    // The key extra_charge is singular, but its member is a list.
    static const Fields table = RZJSONWrapper::fields().with({
        field("extra_charge", &Self::extra_charge),
        field("net_price", &Self::net_price),
    });
    return table;
}

const Fields &RZJSONRoomBlockIncrementalPrice::fields() const
{
    using Self = RZJSONRoomBlockIncrementalPrice;
    // The key extra_charges_breakdown leads to an object, whose own keys are in the table of
    // RZJSONRoomBlockExtraCharges.
    static const Fields table = RZJSONWrapper::fields().with({
        field("bb_rewards_points", &Self::bb_rewards_points),
        field("currency", &Self::currency),
        field("extra_charges_breakdown", &Self::extra_charges_breakdown),
        field("price", &Self::price),
        field("price_with_no_lumaro", &Self::price_with_no_lumaro),
    });
    return table;
}
