#include "Core/Networking/Requests/Messaging/RZKApproveRequestChargeRequestConfig.h"

RZKApproveRequestChargeRequestConfig::RZKApproveRequestChargeRequestConfig(quint64 requestId, quint64 response)
    : requestId(requestId), response(response)
{
    setHTTPMethod(RZKHTTPMethod::POST);
}

const Fields &RZKApproveRequestChargeRequestConfig::fields() const
{
    using Self = RZKApproveRequestChargeRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("request_id", &Self::requestId),
        field("response", &Self::response),
        field("cancel_req", &Self::cancelReq),
        field("pincode", &Self::pincode).secret(),
    });
    return table;
}
