#pragma once

#include "Core/Networking/Requests/RZKRequestConfig1.h"
#include "Core/Support/CurrencyCode.h"

// Not used yet.
class RZKAttractionspasschargeRequestConfig : public RZKRequestConfig1
{
public:
    RZKAttractionspasschargeRequestConfig(const CurrencyCode &currency, const QString &group, const QString &scanUid,
                                          const QString &signature, float totalPrice);
    QString receiver() const override { return "mobile.attractionspasscharge"; }
    RZKHost host() const override { return RZKHost::SecureJSON; }
    const Fields &fields() const override;

    CurrencyCode currency;
    QString group;
    QString scanUid;
    QString signature;
    float totalPrice = unset;
};
