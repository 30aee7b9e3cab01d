#pragma once

#include "Core/Support/CurrencyCode.h"

#include <vector>

struct RUIReceiptDiscount
{
    double discountPercentage = 0; // 15 means 15% off; 0 if there is no percentage
    QString discountDescription = {};
    QString discountBadge = {}; // a glyph of the icon font
};

// A line of a receipt. Shown only in the catalogue.
struct RUIReceiptItem
{
    QString itemDescription = {};
    double itemPrice = 0;                               // before the discounts
    CurrencyCode itemCurrency = {};                     // empty: use the receipt's currency
    std::vector<RUIReceiptDiscount> itemDiscounts = {}; // each applies to the full price
};
