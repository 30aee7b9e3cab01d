#pragma once

#include "Core/DataModel/Prices/PriceExtraCharge.h"

#include <vector>

// What something costs, with the charges that belong to it.
struct Price
{
    double amount = 0;
    CurrencyCode currencyCode;
    std::vector<PriceExtraCharge> extraCharges = {};
    double netPrice = 0; // 0 when the server didn't say

    // In one currency for all prices, as far as exchange rates are known.
    double comparableAmount() const;
    // With the charges that are paid on top.
    double fullPrice() const;
    bool isAllIncluded() const;
    // The same charge counts once.
    void addExtraCharge(const PriceExtraCharge &charge);

    friend bool operator==(const Price &, const Price &) = default;
};
