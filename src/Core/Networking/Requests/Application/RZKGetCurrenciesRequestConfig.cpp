#include "Core/Networking/Requests/Application/RZKGetCurrenciesRequestConfig.h"

const Fields &RZKGetCurrenciesRequestConfig::fields() const
{
    using Self = RZKGetCurrenciesRequestConfig;
    static const Fields table = RZKRequestConfig2::fields().with({
        field("currency_code", &Self::currencyCode),
    });
    return table;
}
