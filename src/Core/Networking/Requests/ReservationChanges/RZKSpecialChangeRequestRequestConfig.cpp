#include "Core/Networking/Requests/ReservationChanges/RZKSpecialChangeRequestRequestConfig.h"

RZKSpecialChangeRequestRequestConfig::RZKSpecialChangeRequestRequestConfig(const QString &bn, const QString &message,
                                                                           const QString &pincode)
    : bn(bn), message(message), pincode(pincode)
{
}

const Fields &RZKSpecialChangeRequestRequestConfig::fields() const
{
    using Self = RZKSpecialChangeRequestRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("message", &Self::message),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
