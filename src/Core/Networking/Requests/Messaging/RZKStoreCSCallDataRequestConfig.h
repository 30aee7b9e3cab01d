#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"
#include "Core/Support/CountryCode.h"

// Details of a call to customer service. Not used yet.
class RZKStoreCSCallDataRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKStoreCSCallDataRequestConfig(const QString &caller);
    QString receiver() const override { return "mobile.storeCSCallData"; }
    const Fields &fields() const override;

    QString caller;
    quint64 bn = unset; // the reservation number
    QString callee;
    LanguageCode fallbackLanguageCode;
    LanguageCode languageCode;
    QString pincode;
    QString reason;
    quint8 roaming = unset;
    CountryCode simCc1;
};
