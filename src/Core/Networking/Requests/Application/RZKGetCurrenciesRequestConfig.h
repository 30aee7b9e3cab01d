#pragma once

#include "Core/Networking/Requests/RZKRequestConfig2.h"
#include "Core/Support/CurrencyCode.h"

class RZKGetCurrenciesRequestConfig : public RZKRequestConfig2
{
public:
    QString receiver() const override { return "mobile.getCurrencies"; }
    const Fields &fields() const override;

    CurrencyCode currencyCode;
};
