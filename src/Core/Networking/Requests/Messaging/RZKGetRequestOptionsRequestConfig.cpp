#include "Core/Networking/Requests/Messaging/RZKGetRequestOptionsRequestConfig.h"

RZKGetRequestOptionsRequestConfig::RZKGetRequestOptionsRequestConfig(quint64 bn) : bn(bn)
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

const Fields &RZKGetRequestOptionsRequestConfig::fields() const
{
    using Self = RZKGetRequestOptionsRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("bn", &Self::bn),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
