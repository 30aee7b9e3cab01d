#pragma once

#include <QStringList>

// What a property gives members of the loyalty programme for free.
struct RZHotelLumaroFreebies
{
    // As the server names them, those included that this application doesn't know.
    QStringList freebiesListRaw;

    // Those it does know, in the server's order.
    QStringList freebies() const;

    bool lateCheckout() const { return freebiesListRaw.contains("b_ext_deals_lumaro_freebie_cta"); }
    bool earlyCheckin() const { return freebiesListRaw.contains("b_lumaro_perks_widget_early"); }

    friend bool operator==(const RZHotelLumaroFreebies &, const RZHotelLumaroFreebies &) = default;
};
