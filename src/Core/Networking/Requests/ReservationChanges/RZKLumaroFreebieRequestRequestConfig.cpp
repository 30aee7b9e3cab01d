#include "Core/Networking/Requests/ReservationChanges/RZKLumaroFreebieRequestRequestConfig.h"

RZKLumaroFreebieRequestRequestConfig::RZKLumaroFreebieRequestRequestConfig(quint64 bn, const QString &pincode)
    : bn(bn), pincode(pincode)
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

const Fields &RZKLumaroFreebieRequestRequestConfig::fields() const
{
    using Self = RZKLumaroFreebieRequestRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("lumaro_freebie_type", &Self::lumaroFreebieType),
        field("lumaro_perks_widget_shuttle", &Self::lumaroPerksWidgetShuttle),
        field("lumaro_perks_widget_bike", &Self::lumaroPerksWidgetBike),
        field("b_lumaro_freebie_airport", &Self::airport),
        field("b_lumaro_freebie_flight_number", &Self::flightNumber),
        field("b_lumaro_freebie_time", &Self::arrivalTime),
        field("show_extra_freebies", &Self::showExtraFreebies),
    });
    return table;
}
