#include "Core/Networking/Requests/Guides/RZKMyTripGetSavedPOIsRequestConfig.h"

const Fields &RZKMyTripGetSavedPOIsRequestConfig::fields() const
{
    static const Fields table =
        RZKRequestConfig2::fields().with({field("resvanas", &RZKMyTripGetSavedPOIsRequestConfig::resvanas)});
    return table;
}
