#include "Core/Networking/Requests/MyReservations/RZKUnlinkResvanaRequestConfig.h"

const Fields &RZKUnlinkResvanaRequestConfig::fields() const
{
    using Self = RZKUnlinkResvanaRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
