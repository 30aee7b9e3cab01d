#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"

// Buys a pass with a new card. The expiry is "yyyy-MM".
class RZKAttractionsGeneratePassWithCCRequestConfig : public RZKRequestConfig2
{
public:
    RZKAttractionsGeneratePassWithCCRequestConfig(quint64 bn, const QString &ccCardholder, const QString &ccCvc,
                                                  const QString &ccExpiry, const QString &ccNumber,
                                                  const QString &pincode);
    QString receiver() const override { return "mobile.attractionsGeneratePassWithCC"; }
    RZKHost host() const override { return RZKHost::SecureJSON; }
    const Fields &fields() const override;

    quint64 bn = unset; // the reservation number
    QString ccCardholder;
    QString ccNumber;
    QString ccExpiry;
    QString ccCvc;
    QString pincode;
};
