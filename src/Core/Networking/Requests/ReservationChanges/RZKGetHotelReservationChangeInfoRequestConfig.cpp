#include "Core/Networking/Requests/ReservationChanges/RZKGetHotelReservationChangeInfoRequestConfig.h"

RZKGetHotelReservationChangeInfoRequestConfig::RZKGetHotelReservationChangeInfoRequestConfig(const QString &bn,
                                                                                             const QString &pincode)
    : bn(bn), pincode(pincode)
{
}

const Fields &RZKGetHotelReservationChangeInfoRequestConfig::fields() const
{
    using Self = RZKGetHotelReservationChangeInfoRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("lumaro_perks_widget_bike", &Self::lumaroPerksWidgetBike),
        field("lumaro_perks_widget_shuttle", &Self::lumaroPerksWidgetShuttle),
        field("send_meal_info", &Self::sendMealInfo),
        field("show_cancellation_policy", &Self::showCancellationPolicy),
        field("show_extra_freebies", &Self::showExtraFreebies),
        field("show_lumaro_freebie_requests", &Self::showLumaroFreebieRequests),
        field("show_overbooked_info", &Self::showOverbookedInfo),
        field("show_survey", &Self::showSurvey),
        field("show_transfer_by_resvana", &Self::showTransferByResvana),
        field("show_travel_purpose", &Self::showTravelPurpose),
    });
    return table;
}
