#include "Core/Networking/Requests/Reserving/RZKGetBBReservationRewardsRequestConfig.h"

const Fields &RZKGetBBReservationRewardsRequestConfig::fields() const
{
    using Self = RZKGetBBReservationRewardsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("travel_purpose", &Self::travelPurpose),
    });
    return table;
}
