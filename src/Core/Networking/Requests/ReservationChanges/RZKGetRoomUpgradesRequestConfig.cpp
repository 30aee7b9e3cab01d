#include "Core/Networking/Requests/ReservationChanges/RZKGetRoomUpgradesRequestConfig.h"

RZKGetRoomUpgradesRequestConfig::RZKGetRoomUpgradesRequestConfig(quint64 bn, const QString &pincode)
    : bn(bn), pincode(pincode)
{
}

const Fields &RZKGetRoomUpgradesRequestConfig::fields() const
{
    using Self = RZKGetRoomUpgradesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("stay_id", &Self::stayId),
    });
    return table;
}
