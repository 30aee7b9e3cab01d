#pragma once

#include "Core/DataModel/Prices/RZPriceBreakdown.h"
#include "Core/Support/CurrencyCode.h"

// Writes a property's prices in its own currency, in that of the user, or in both.
struct RZPriceFormatter
{
    CurrencyCode userCurrencyCode, hotelCurrencyCode;
    bool includeUserCurrency = true, includeHotelCurrency = true;
    bool reversed = false; // the user's first

    // The number alone when there is no currency to write it in.
    QString stringForPrice(double amount) const;
    // As the server wrote it when there is none.
    QString stringForPriceValue(const RZPriceValue &value) const;
    // "Including €12 (10%) VAT"; null when the price has nothing to do with it.
    QString stringForCharge(const RZCharge &charge) const;
    // A line for each charge.
    QString stringForPriceBreakdown(const RZPriceBreakdown &breakdown) const;

    // The user reads another currency than the property's.
    bool shouldDisplayPriceInUserCurrency() const;

private:
    bool showsUserCurrency() const { return includeUserCurrency && userCurrencyCode; }
    bool showsHotelCurrency() const { return includeHotelCurrency && hotelCurrencyCode; }
};
