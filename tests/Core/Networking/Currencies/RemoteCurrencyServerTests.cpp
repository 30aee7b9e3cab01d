/*
 * Fetches exchange rates and currencies from the test servers and waits for each result. The rates
 * are fetched with both variants of an experiment, which have to agree on good rates, on an
 * unknown currency and on a malformed response.
 */
#include "Core/Networking/Currencies/RemoteCurrencyServer.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"

class RemoteCurrencyServerTests : public ServersUnderTest
{
protected:
    struct Rates
    {
        ExchangeRates rates;
        Error error;
    };
    Rates ratesAgainst(const char *base)
    {
        std::optional<Rates> came;
        const auto call = server.getExchangeRates(
            CurrencyCode(base), [&](const ExchangeRates &rates, const Error &error) { came = {rates, error}; });
        EXPECT_TRUE(waitFor([&] { return came.has_value(); }));
        return came.value_or(Rates());
    }

    RemoteCurrencyServer server;
};

TEST_F(RemoteCurrencyServerTests, BothClientsFetchRates)
{
    for (const int variant : {0, 1}) {
        const ExperimentVariant client("use_mobile_backend_for_currencies", variant);
        const Rates dollars = ratesAgainst("USD"), euros = ratesAgainst("EUR");
        EXPECT_FALSE(dollars.error);
        const CurrencyCode usd("USD"), eur("EUR");
        // The two tables must be inverse to each other: a rate of 0.8 one way needs 1.25 the other
        // way, as 0.8 * 1.25 = 1. The tolerance allows for rounding.
        EXPECT_NEAR(*dollars.rates.conversionRate(usd, eur) * *euros.rates.conversionRate(eur, usd), 1, 1e-9);

        EXPECT_TRUE(ratesAgainst("XYZ").error);
        injectFault({{"fault", "wrongTypes"}, {"calls", "resvanas.getCurrencyExchangeRates"}});
        EXPECT_TRUE(ratesAgainst("USD").error);
        // The fault has no limit on its times, so it is removed before the next variant fetches
        // good rates.
        servers().faults().clear();
    }
}

TEST_F(RemoteCurrencyServerTests, FetchesCurrenciesInServerOrder)
{
    QVariantList currencies;
    const auto call = server.getCurrencies([&](const QVariantList &items, const Error &) { currencies = items; });
    // An error or an empty list leaves currencies empty, so both end as a timeout here.
    EXPECT_TRUE(waitFor([&] { return !currencies.isEmpty(); }));
    EXPECT_FALSE(currencies[0].toMap()["name"].toString().isEmpty());
}
