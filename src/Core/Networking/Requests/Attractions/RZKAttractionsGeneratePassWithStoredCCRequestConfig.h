#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Buys a pass with a card of the profile.
class RZKAttractionsGeneratePassWithStoredCCRequestConfig : public RZKRequestConfig2
{
public:
    RZKAttractionsGeneratePassWithStoredCCRequestConfig(quint64 bn, quint64 ccId, const QString &pincode);
    QString receiver() const override { return "mobile.attractionsGeneratePassWithStoredCC"; }
    RZKHost host() const override { return RZKHost::SecureJSON; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    quint64 ccId = unset;
    QString pincode;
};
