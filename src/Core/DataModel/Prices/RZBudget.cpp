#include "Core/DataModel/Prices/RZBudget.h"

#include "Core/Localization/CurrencyManager.h"
#include "Core/Support/TypedValues.h"

std::optional<RZBudget> RZBudget::newWithDictionary(const QVariantMap &answer)
{
    const std::optional<double> amount = doubleNumberForKey(answer, "value");
    if (!amount)
        return std::nullopt;
    static const QHash<QString, Type> types{
        {"city", Type::City}, {"country", Type::Country}, {"continent", Type::Continent}, {"planet", Type::Planet}};
    const CurrencyCode currency(stringForKey(answer, "currency"));
    return RZBudget{
        .budgetType = types.value(stringForKey(answer, "dest_type")),
        .localityName = stringForKey(answer, "dest_name"),
        .localityID = stringForKey(answer, "dest_id"),
        .budget = {*amount, currency ? currency : CurrencyManager::instance()->currency()},
    };
}
