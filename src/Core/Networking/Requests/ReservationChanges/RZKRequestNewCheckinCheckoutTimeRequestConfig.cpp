#include "Core/Networking/Requests/ReservationChanges/RZKRequestNewCheckinCheckoutTimeRequestConfig.h"

RZKRequestNewCheckinCheckoutTimeRequestConfig::RZKRequestNewCheckinCheckoutTimeRequestConfig(const QString &bn,
                                                                                             const QString &pincode)
    : bn(bn), pincode(pincode)
{
}

const Fields &RZKRequestNewCheckinCheckoutTimeRequestConfig::fields() const
{
    using Self = RZKRequestNewCheckinCheckoutTimeRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("new_checkin_time", &Self::newCheckinTime),
        field("new_checkout_time", &Self::newCheckoutTime),
    });
    return table;
}
