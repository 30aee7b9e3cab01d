/*
 * Builds price texts in layers: a breakdown joins the lines of its charges, a charge formats its
 * value, and a value goes through stringForPrice() unless the server's own string has to serve.
 * Amounts are taken to be in the hotel's currency. The include flags count only together with a
 * currency code, so a missing code switches its currency off just as a cleared flag does.
 */
#include "Core/DataModel/Prices/RZPriceFormatter.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "FoundationExtensions/StringUtilities.h"

#include <QLocale>

QString RZPriceFormatter::stringForPrice(double amount) const
{
    if (showsUserCurrency() && showsHotelCurrency()) {
        return reversed ? formatPriceWithConversionReversed(hotelCurrencyCode, amount)
                        : formatPriceWithConversion(hotelCurrencyCode, amount);
    }
    // The user's code only switches the conversion on. It isn't passed along, so the target
    // currency is the formatting function's choice.
    if (showsUserCurrency())
        return formatPriceConverted(hotelCurrencyCode, amount);
    if (showsHotelCurrency())
        return formatPriceWithDigits(hotelCurrencyCode, 0, amount);
    // The shortest form drops trailing zeros: 12.50 becomes "12.5".
    return QString::number(amount, 'f', QLocale::FloatingPointShortest);
}

QString RZPriceFormatter::stringForPriceValue(const RZPriceValue &value) const
{
    const bool hasCurrency = showsUserCurrency() || showsHotelCurrency();
    return hasCurrency && value.rawValue ? stringForPrice(*value.rawValue) : value.localizedValue;
}

QString RZPriceFormatter::stringForCharge(const RZCharge &charge) const
{
    // Any other inclusion type, or none, gives a null string, which the breakdown leaves out.
    const bool isExcluded = charge.inclusionType == "excluded";
    if (!isExcluded && charge.inclusionType != "included")
        return {};
    // The value of an incalculable charge is ignored, but its description or name can still make a
    // line.
    const QString amount = charge.value && !charge.isIncalculable ? stringForPriceValue(*charge.value) : QString();
    const QString &reason = charge.valueDescription;
    if (amount.isEmpty() && reason.isEmpty() && charge.name.isEmpty())
        return {};
    // An amount of €12 with the description "10%" gives "€12 (10%)". Empty parts stay empty, so
    // that no bare brackets or direction marks appear.
    const QString amountAndReason = joinedNonEmpty(
        {amount.isEmpty() ? amount : bidiEnclose(amount), reason.isEmpty() ? reason : '(' + reason + ')'}, " ");
    return localizedExtraChargesText(translatedStringForTag(isExcluded ? "excluding"_tag : "including"_tag), {},
                                     amountAndReason, charge.name)
        .split(u' ', Qt::SkipEmptyParts)
        .join(u' '); // simplified() would replace the no-break spaces of prices, too
}

QString RZPriceFormatter::stringForPriceBreakdown(const RZPriceBreakdown &breakdown) const
{
    QStringList lines;
    for (const RZCharge &charge : breakdown.charges)
        lines << stringForCharge(charge);
    return joinedNonEmpty(lines, "\n");
}

bool RZPriceFormatter::shouldDisplayPriceInUserCurrency() const
{
    const CurrencyManager &manager = *CurrencyManager::instance();
    // Different codes aren't enough: the currency manager must also display the hotel's currency
    // as another one.
    return userCurrencyCode && userCurrencyCode != hotelCurrencyCode
        && manager.displayCurrencyFor(hotelCurrencyCode) != hotelCurrencyCode;
}
