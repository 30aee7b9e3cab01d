#include "Core/Networking/Requests/ReservationChanges/RZKUpdateReservationTravelPurposeRequestConfig.h"

RZKUpdateReservationTravelPurposeRequestConfig::RZKUpdateReservationTravelPurposeRequestConfig(
    const QString &bn, const QString &pincode, const QString &travelPurpose)
    : bn(bn), pincode(pincode), travelPurpose(travelPurpose)
{
}

const Fields &RZKUpdateReservationTravelPurposeRequestConfig::fields() const
{
    using Self = RZKUpdateReservationTravelPurposeRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
        field("travel_purpose", &Self::travelPurpose),
    });
    return table;
}
