#pragma once

#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"

// A price in a calculation such as "3 × €8.67", which would look wrong if its amounts were rounded to whole ones.
inline QString calculationPriceText(const CurrencyCode &currency, double price)
{
    return bidiEnclose(formatPriceWithDigits(currency, 2, price));
}
