#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Not used yet.
class RZKProcessAttractionsSettingsRequestConfig : public RZKRequestConfig2
{
public:
    RZKProcessAttractionsSettingsRequestConfig(quint64 bn, const QString &pincode);
    QString receiver() const override { return "mobile.processAttractionsSettings"; }
    RZKHost host() const override { return RZKHost::SecureJSON; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString pincode;
    quint64 ccId = unset;
    QString ccCardholder;
    QString ccNumber;
    QString ccExpiry;
    QString ccCvc;
};
