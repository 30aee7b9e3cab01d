/*
 * Holds the exchange rates of a JSON answer, one entry per currency.
 */
#pragma once

#include "Core/DataModel/Answers/Application/RZJSONCurrency.h"

struct RZJSONCurrencies : RZJSONWrapper
{
    RZJSONList<RZJSONCurrency> exchange_rates;

    const Fields &fields() const override;
};
