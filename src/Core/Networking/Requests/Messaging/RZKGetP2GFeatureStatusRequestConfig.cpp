#include "Core/Networking/Requests/Messaging/RZKGetP2GFeatureStatusRequestConfig.h"

RZKGetP2GFeatureStatusRequestConfig::RZKGetP2GFeatureStatusRequestConfig()
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

const Fields &RZKGetP2GFeatureStatusRequestConfig::fields() const
{
    using Self = RZKGetP2GFeatureStatusRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("action", &Self::action),
        field("disabled_timestamp", &Self::disabledTimestamp),
    });
    return table;
}
