#include "Core/Networking/Requests/ReservationChanges/RZKCancelRoomRequestConfig.h"

RZKCancelRoomRequestConfig::RZKCancelRoomRequestConfig(const QString &bn, const QString &pincode, quint64 rresId)
    : bn(bn), pincode(pincode), rresId(rresId)
{
}

const Fields &RZKCancelRoomRequestConfig::fields() const
{
    using Self = RZKCancelRoomRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("rres_id", &Self::rresId),
        field("cancel_remark", &Self::cancelRemark),
    });
    return table;
}
