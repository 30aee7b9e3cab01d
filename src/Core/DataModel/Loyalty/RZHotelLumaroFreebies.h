#pragma once

#include <QStringList>

// A property's free perks for loyalty members.
struct RZHotelLumaroFreebies
{
    // Server names, including those that this application doesn't support.
    QStringList freebiesListRaw;

    // The supported ones, in the server's order.
    QStringList freebies() const;

    bool lateCheckout() const { return freebiesListRaw.contains("b_ext_deals_lumaro_freebie_cta"); }
    bool earlyCheckin() const { return freebiesListRaw.contains("b_lumaro_perks_widget_early"); }

    friend bool operator==(const RZHotelLumaroFreebies &, const RZHotelLumaroFreebies &) = default;
};
