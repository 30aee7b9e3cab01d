/*
 * Converts the atlas's rates, which share one reference currency, to the requested base currency.
 */
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getCurrencyExchangeRates(const ServerCall &call, World &world)
{
    const auto &perEuro = world.atlas().exchangeRates();
    const auto base = perEuro.find(call.text("base_currency"));
    if (base == perEuro.end())
        return serverFault(ServerFaultCode::NotFound, call, "base_currency isn't known");
    QVariantList rates;
    for (const auto &[code, rate] : perEuro)
        rates += QVariantMap{{"currency", code}, {"exchange_rate_buy", rate / base->second}};
    return QVariantMap{{"exchange_rates", rates}};
}
SERVER_METHOD("resvanas.getCurrencyExchangeRates", getCurrencyExchangeRates);
