#include "Core/DataModel/Responses/Application/RZJSONCurrency.h"

const Fields &RZJSONCurrency::fields() const
{
    using Self = RZJSONCurrency;
    static const Fields table = RZJSONWrapper::fields().with({
        field("currency", &Self::currency),
        field("exchange_rate_buy", &Self::exchange_rate_buy),
    });
    return table;
}

// An exchange rate must be positive.
bool RZJSONCurrency::fillFromDictionary(const QVariantMap &json)
{
    return RZJSONWrapper::fillFromDictionary(json) && exchange_rate_buy > 0;
}
