/*
 * Calculates comparable and full amounts for a price and maintains its list of extra charges.
 */
#include "Core/DataModel/Prices/Price.h"

#include "Core/Localization/Currencies/CurrencyManager.h"

#include <algorithm>

double Price::comparableAmount() const
{
    const ExchangeRates &rates = CurrencyManager::instance()->exchangeRates();
    // Without an exchange rate the factor is 1, so the amount is compared unconverted.
    return amount * rates.conversionRate(currencyCode, rates.base).value_or(1);
}

double Price::fullPrice() const
{
    double price = amount;
    // Charges that aren't excluded add 0, as amount already contains them.
    for (const PriceExtraCharge &charge : extraCharges)
        price += charge.isExcluded ? charge.totalAmount : 0;
    return price;
}

bool Price::isAllIncluded() const
{
    return std::ranges::none_of(extraCharges, &PriceExtraCharge::isExcluded);
}

void Price::addExtraCharge(const PriceExtraCharge &charge)
{
    if (std::ranges::find(extraCharges, charge) == extraCharges.end())
        extraCharges.push_back(charge);
}
