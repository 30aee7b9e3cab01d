#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Withdraws a guest's request to the property.
class RZKCancelRequestRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKCancelRequestRequestConfig(quint64 requestId);
    QString receiver() const override { return "mobile.cancelRequest"; }
    const Fields &fields() const override;

    quint64 requestId = unset;
    QString pincode;
};
