#pragma once

#include "Core/DataModel/Responses/Application/RZJSONCurrency.h"

struct RZJSONCurrencies : RZJSONWrapper
{
    RZJSONList<RZJSONCurrency> exchange_rates;

    const Fields &fields() const override;
};
