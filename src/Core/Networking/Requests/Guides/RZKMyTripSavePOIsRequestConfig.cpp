#include "Core/Networking/Requests/Guides/RZKMyTripSavePOIsRequestConfig.h"

RZKMyTripSavePOIsRequestConfig::RZKMyTripSavePOIsRequestConfig(const QVariantList &tripPoints) : tripPoints(tripPoints)
{
    setHTTPMethod(RZKHTTPMethod::POST);
    sendJSONFormattedRequest = true;
}

const Fields &RZKMyTripSavePOIsRequestConfig::fields() const
{
    using Self = RZKMyTripSavePOIsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("trip_points", &Self::tripPoints),
    });
    return table;
}
