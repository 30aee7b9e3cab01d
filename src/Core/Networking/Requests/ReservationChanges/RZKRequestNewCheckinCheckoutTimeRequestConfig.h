#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKRequestNewCheckinCheckoutTimeRequestConfig : public RZKRequestConfig2
{
public:
    RZKRequestNewCheckinCheckoutTimeRequestConfig(const QString &bn, const QString &pincode);
    QString receiver() const override { return "mobile.requestNewCheckinCheckoutTime"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QString pincode;
    qint64 newCheckinTime = unset;
    qint64 newCheckoutTime = unset;
};
