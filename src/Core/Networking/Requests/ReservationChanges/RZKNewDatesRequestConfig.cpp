#include "Core/Networking/Requests/ReservationChanges/RZKNewDatesRequestConfig.h"

RZKNewDatesRequestConfig::RZKNewDatesRequestConfig(const QString &bn, QDate newCheckin, QDate newCheckout,
                                                   const QString &pincode)
    : bn(bn), newCheckin(newCheckin), newCheckout(newCheckout), pincode(pincode)
{
}

const Fields &RZKNewDatesRequestConfig::fields() const
{
    using Self = RZKNewDatesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("new_checkin", &Self::newCheckin),
        field("new_checkout", &Self::newCheckout),
        field("pincode", &Self::pincode).secret(),
        field("allow_past", &Self::allowPast),
        field("is_24hr", &Self::is24hr),
    });
    return table;
}
