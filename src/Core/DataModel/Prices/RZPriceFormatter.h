#pragma once

#include "Core/DataModel/Prices/RZPriceBreakdown.h"
#include "Core/Support/CurrencyCode.h"

// Formats prices in the property's currency, the user's, or both.
struct RZPriceFormatter
{
    CurrencyCode userCurrencyCode, hotelCurrencyCode;
    bool includeUserCurrency = true, includeHotelCurrency = true;
    bool reversed = false; // the user's first

    // Only the number if there is no currency.
    QString stringForPrice(double amount) const;
    // Uses the server's string if there is no currency.
    QString stringForPriceValue(const RZPriceValue &value) const;
    // "Including €12 (10%) VAT"; null if the charge doesn't apply to the price.
    QString stringForCharge(const RZCharge &charge) const;
    // A line for each charge.
    QString stringForPriceBreakdown(const RZPriceBreakdown &breakdown) const;

    // The user's currency differs from the property's.
    bool shouldDisplayPriceInUserCurrency() const;

private:
    bool showsUserCurrency() const { return includeUserCurrency && userCurrencyCode; }
    bool showsHotelCurrency() const { return includeHotelCurrency && hotelCurrencyCode; }
};
