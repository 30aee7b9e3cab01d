/*
 * Turns a discount into the savings sentence for members, or into an empty string when there is
 * nothing to say. The overview's version adds its own checks, then takes the amount from the stay
 * and uses the same function.
 */
#include "UI/StaySummary/Loyalty/LumaroSavings.h"

#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"

QString lumaroSavingsText(const Hotel &hotel, double amount)
{
    if (!hotel.currencyCode || amount <= 0)
        return {};
    return translatedStringForTag("lumaro_bp_message_ios", formatPriceWithConversion(hotel.currencyCode, amount));
}

QString lumaroSavingsTextForOverview(const Resvana &stay)
{
    if (!hasLumaroDeal(stay) || RZLumaroFreebiesHelper::freebiesAvailableForHotel(*stay.hotel()))
        return {};
    return lumaroSavingsText(*stay.hotel(), totalLumaroDiscount(stay));
}
