#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Accepts (1) or declines (0) what the property charges for a request.
class RZKApproveRequestChargeRequestConfig : public RZKRequestConfig2
{
public:
    RZKApproveRequestChargeRequestConfig(quint64 requestId, quint64 response);
    QString receiver() const override { return "mobile.approveRequestCharge"; }
    const Fields &fields() const override;

    quint64 requestId = unset;
    quint64 response = unset;
    quint8 cancelReq = unset;
    QString pincode;
};
