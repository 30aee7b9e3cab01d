#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// A free-text request to the property.
class RZKSpecialChangeRequestRequestConfig : public RZKRequestConfig2
{
public:
    RZKSpecialChangeRequestRequestConfig(const QString &bn, const QString &message, const QString &pincode);
    QString receiver() const override { return "mobile.specialChangeRequest"; }
    const Fields &fields() const override;

    QString bn; // the reservation number
    QString message;
    QString pincode;
};
