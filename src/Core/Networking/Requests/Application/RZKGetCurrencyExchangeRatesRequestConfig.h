#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"
#include "Core/Support/CurrencyCode.h"

class RZKGetCurrencyExchangeRatesRequestConfig : public RZKRequestConfig2
{
public:
    explicit RZKGetCurrencyExchangeRatesRequestConfig(const CurrencyCode &baseCurrency);
    QString receiver() const override { return "resvanas.getCurrencyExchangeRates"; }
    const Fields &fields() const override;

    CurrencyCode baseCurrency;
    quint8 allCurrencies = unset;
};
