#include "Core/DataModel/Responses/Application/RZJSONCurrencies.h"

const Fields &RZJSONCurrencies::fields() const
{
    using Self = RZJSONCurrencies;
    static const Fields table = RZJSONWrapper::fields().with({
        field("exchange_rates", &Self::exchange_rates),
    });
    return table;
}
