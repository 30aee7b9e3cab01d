#pragma once

#include "Core/DataModel/Prices/PriceExtraCharge.h"

#include <vector>

// A price with its extra charges.
struct Price
{
    double amount = 0;
    CurrencyCode currencyCode;
    std::vector<PriceExtraCharge> extraCharges = {};
    double netPrice = 0; // 0 if not provided

    // Converted to a common currency where exchange rates are available.
    double comparableAmount() const;
    // With the charges that are paid on top.
    double fullPrice() const;
    bool isAllIncluded() const;
    // Ignores duplicates.
    void addExtraCharge(const PriceExtraCharge &charge);

    friend bool operator==(const Price &, const Price &) = default;
};
