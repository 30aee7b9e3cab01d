/*
 * Declares a room price with an optional breakdown into a net price and a list of extra charges.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONRoomBlockExtraCharge : RZJSONWrapper
{
    double amount = 0;
    double charge_amount = 0;
    int charge_price_mode = 0;
    QString charge_price_mode_name;
    QString currency;
    /* False is also the default, so it doesn't prove that the key was present. */
    bool excluded = false;
    QString inclusion;
    QString name;
    QString type;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockExtraCharges : RZJSONWrapper
{
    RZJSONList<RZJSONRoomBlockExtraCharge> extra_charge;
    double net_price = 0;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockIncrementalPrice : RZJSONWrapper
{
    qint64 bb_rewards_points = 0;
    QString currency;
    /* Null when there is no breakdown, so test it before reading the net price or the charges. */
    std::shared_ptr<const RZJSONRoomBlockExtraCharges> extra_charges_breakdown;
    double price = 0;
    double price_with_no_lumaro = 0;

    const Fields &fields() const override;
};
