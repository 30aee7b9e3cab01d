#include "Core/Networking/Requests/Messaging/RZKCancelRequestRequestConfig.h"

RZKCancelRequestRequestConfig::RZKCancelRequestRequestConfig(quint64 requestId) : requestId(requestId)
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

const Fields &RZKCancelRequestRequestConfig::fields() const
{
    using Self = RZKCancelRequestRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("request_id", &Self::requestId),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
