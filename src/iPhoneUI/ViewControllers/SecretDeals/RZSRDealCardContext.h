#pragma once

#include "Core/Support/CurrencyCode.h"

// What the prices of all cards are for.
struct RZSRDealCardContext
{
    int numberOfNights = 0;
    CurrencyCode currency = {};
};
