#include "Core/Networking/Requests/ReservationChanges/RZKRequestPretripEmailRequestConfig.h"

RZKRequestPretripEmailRequestConfig::RZKRequestPretripEmailRequestConfig(const QString &bn) : bn(bn) {}

const Fields &RZKRequestPretripEmailRequestConfig::fields() const
{
    using Self = RZKRequestPretripEmailRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
    });
    return table;
}
