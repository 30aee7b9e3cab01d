#pragma once

#include "Core/Support/CurrencyCode.h"

#include <vector>

struct RUIReceiptDiscount
{
    double discountPercentage = 0; // 15 takes off 15 %; 0 for what has no number
    QString discountDescription = {};
    QString discountBadge = {}; // a glyph of the icon font
};

// A line of a receipt.
struct RUIReceiptItem
{
    QString itemDescription = {};
    double itemPrice = 0;                               // before the discounts
    CurrencyCode itemCurrency = {};                     // empty for that of the receipt
    std::vector<RUIReceiptDiscount> itemDiscounts = {}; // each of the whole price
};
