/*
 * The vector of received codes is both the data and the switch: while it is empty,
 * supportedCurrencies() falls back to the built-in list. That list is static and cached, so
 * instances share one sorted copy.
 */
#include "Core/Localization/Currencies/RZCurrencyDatasource.h"

#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/Currencies/CountryCurrencies.h"
#include "Core/Support/RuntimeCache.h"
#include "Core/Support/TypedValues.h"

std::vector<CurrencyCode> RZCurrencyDatasource::supportedCurrencies() const
{
    return remoteCodes_.empty() ? defaultCodes() : remoteCodes_;
}

std::vector<CurrencyCode> RZCurrencyDatasource::defaultCodes()
{
    // Names, and so their order, depend on the language.
    return RuntimeCache::cacheForContext("RZCurrencyDatasource")->objectForKey("defaultCodes", [] {
        std::vector<CurrencyCode> codes = knownCurrencies();
        sortAlphabetically(codes, &CurrencyCode::name);
        return codes;
    });
}

void RZCurrencyDatasource::setRemoteCodesWithItems(const QVariantList &items)
{
    // Each call replaces the former list. One without a valid code leaves it empty, which brings
    // back the built-in list.
    remoteCodes_.clear();
    for (const QVariant &item : items) {
        CurrencyCode currency(stringForKey(item.toMap(), "code"));
        if (!currency)
            continue;
        currency.setRemoteName(stringForKey(item.toMap(), "name"));
        remoteCodes_.push_back(currency);
    }
}
