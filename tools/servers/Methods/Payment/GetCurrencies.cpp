/*
 * Lists the currencies that have an exchange rate in the atlas, with names in the language of the
 * call; the rates themselves are left out.
 */
#include "servers/Methods/Phrases.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

static QVariant getCurrencies(const ServerCall &call, World &world)
{
    QVariantList currencies;
    for (const auto &[code, rate] : world.atlas().exchangeRates())
        currencies += QVariantMap{{"code", code}, {"name", currencyName(code, call.language())}};
    return QVariantMap{{"content", currencies}};
}
SERVER_METHOD("mobile.getCurrencies", getCurrencies);
