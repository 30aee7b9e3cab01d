#include "Core/Networking/Requests/MyReservations/RZKLinkResvanaRequestConfig.h"

const Fields &RZKLinkResvanaRequestConfig::fields() const
{
    using Self = RZKLinkResvanaRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
