#pragma once

#include "Core/Localization/Currencies/PriceText.h"

// For a calculation with an extra's price, which would look wrong if its amounts were rounded to whole ones.
inline QString addonPriceText(const CurrencyCode &currency, double price)
{
    return formatPriceWithDigits(currency, 2, price);
}
