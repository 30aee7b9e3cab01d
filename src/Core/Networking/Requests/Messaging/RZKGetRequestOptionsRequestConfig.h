#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// The structured requests that a reservation's property accepts.
class RZKGetRequestOptionsRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetRequestOptionsRequestConfig(quint64 bn);
    QString receiver() const override { return "mobile.getRequestOptions"; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString pincode;
};
