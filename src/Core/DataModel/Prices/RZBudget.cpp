/*
 * Builds a budget from a server response; only the amount is mandatory, and everything else falls
 * back to a default.
 */
#include "Core/DataModel/Prices/RZBudget.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Support/TypedValues.h"

std::optional<RZBudget> RZBudget::newWithDictionary(const QVariantMap &response)
{
    const std::optional<double> amount = doubleNumberForKey(response, "value");
    if (!amount)
        return std::nullopt;
    // A destination type that isn't listed here, or a missing one, becomes Type::Other, the
    // enumerator with the value 0.
    static const QHash<QString, Type> types{
        {"city", Type::City}, {"country", Type::Country}, {"continent", Type::Continent}, {"planet", Type::Planet}};
    // An amount without a currency counts as one in the currency manager's current currency.
    const CurrencyCode currency(stringForKey(response, "currency"));
    return RZBudget{
        .budgetType = types.value(stringForKey(response, "dest_type")),
        .localityName = stringForKey(response, "dest_name"),
        .localityID = stringForKey(response, "dest_id"),
        .budget = {*amount, currency ? currency : CurrencyManager::instance()->currency()},
    };
}
