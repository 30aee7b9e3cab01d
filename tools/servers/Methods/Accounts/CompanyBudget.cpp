/*
 * Multiplies a nightly euro allowance, converted by the city's priceTag(), by the number of
 * nights, so three nights in a crowded city allow three times the price tag of 130 euros.
 */
#include "servers/Methods/Accounts/CompanyBudget.h"

#include "servers/World/WorldCity.h"

QVariantMap companyBudget(const Account &account, const WorldCity &city, int nights)
{
    if (!account.profile["bbtool"].toMap()["is_user"].toBool())
        return {};
    const double eurosANight = city.isCrowded() ? 130 : 95;
    return {{"dest_type", "city"},
            {"dest_id", QString::number(city.place().id)},
            {"dest_name", city.place().name},
            {"value", nights * city.priceTag(eurosANight)},
            {"currency", city.currency()}};
}
