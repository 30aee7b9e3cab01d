/*
 * Drives the currency manager through a server double that answers only when a test says so, which
 * makes the states before, during and after a request visible. The chosen currency and the wish to
 * see hotel prices in their own currency are kept in the user defaults, so tests write these
 * before they create a manager. A new currency takes effect once its rates have arrived; until a
 * manager has any rates, prices stay in the hotel's currency.
 */
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/CurrencyServerDouble.h"
#include "Core/Support/ApplicationDouble.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UserDefaults.h"

#include <gtest/gtest.h>

class CurrencyManagerTests : public testing::Test
{
protected:
    // The manager asks the application for the user's country, so the double is plugged in before
    // any test creates a manager.
    CurrencyManagerTests() { ApplicationServices::plugIn(application); }

    // An invalid variant stands for a setting that was never made.
    static void store(const QVariant &currency, const QVariant &useHotelCurrency)
    {
        UserDefaults::standard()->set("currency", currency);
        UserDefaults::standard()->set("use_hotel_currency", useHotelCurrency);
    }
    static QString storedCurrency() { return UserDefaults::standard()->string("currency"); }
    static QVariant storedDisplay() { return UserDefaults::standard()->object("use_hotel_currency"); }

    static inline const CurrencyCode eur{"EUR"}, usd{"USD"}, gbp{"GBP"};
    const Error offline{"NSURLErrorDomain", -1009};
    const std::shared_ptr<ApplicationDouble> application = std::make_shared<ApplicationDouble>();
    const std::shared_ptr<CurrencyServerDouble> server = std::make_shared<CurrencyServerDouble>();
};

TEST_F(CurrencyManagerTests, RestoresLastCurrencyAndRates)
{
    // A stored LTL or VEF is restored as EUR or USD, though the stored text remains as it was.
    // Where the display setting is missing, a tablet shows hotel currencies and a phone doesn't.
    const struct
    {
        const char *stored, *currency;
        QVariant useHotelCurrency;
        bool isTablet, usesHotelCurrency;
    } cases[] = {
        {"GBP", "GBP", false, false, false}, {"GBP", "GBP", true, false, true}, {"LTL", "EUR", false, false, false},
        {"VEF", "USD", false, false, false}, {"GBP", "GBP", {}, false, false},  {"GBP", "GBP", {}, true, true},
    };
    for (const auto &expected : cases) {
        Device::setTablet(expected.isTablet);
        store(expected.stored, expected.useHotelCurrency);
        CurrencyManager manager;
        manager.setServer(server);
        // Setting the server has already requested the rates, so there is a request to fail here.
        // Without rates nothing can be converted, and the hotel's currency is used even if the
        // setting says otherwise.
        server->respondWithRates({}, offline);
        EXPECT_EQ(manager.currency().code(), expected.currency);
        EXPECT_EQ(storedCurrency(), expected.stored);
        EXPECT_TRUE(manager.useHotelCurrency());
        // The country must not replace a currency that was restored.
        manager.guessDefaultCurrency(CountryCode("jp"));
        EXPECT_EQ(server->requestedCurrency.code(), expected.currency);
        server->respondWithRates({manager.currency(), {{usd, 1.1}}}, {});
        // Now that rates are known, the setting itself counts.
        EXPECT_EQ(manager.useHotelCurrency(), expected.usesHotelCurrency) << expected.stored;
    }
}

TEST_F(CurrencyManagerTests, AFailedLoadChangesNothing)
{
    store("EUR", false);
    CurrencyManager manager;
    manager.setServer(server);
    // This answers the request made by setting the server and gives the manager a valid state,
    // which the failure below must leave alone.
    server->respondWithRates({eur, {{usd, 1.1}}}, {});

    QStringList events;
    const Subscription loading =
        manager.observe("isLoading", [&] { events << (manager.isLoading() ? "loads" : "rests"); });
    const Subscription attempts =
        NotificationCenter::observe(currenciesUpdated, [&](const Notification &) { events << "posted"; });
    // The failing load asks for both another currency and hotel prices, so a partial change would
    // show in either. Observers learn that loading has ended before the notification is posted,
    // and the completion runs last.
    manager.loadCurrency(gbp, true, [&](const ExchangeRates &, const Error &error) { events << error.domain(); });
    server->respondWithRates({}, offline);
    EXPECT_EQ(events, QStringList({"loads", "rests", "posted", offline.domain()}));
    EXPECT_EQ(manager.currency(), eur);
    EXPECT_FALSE(manager.useHotelCurrency());
    EXPECT_EQ(manager.exchangeRates().conversionRate(eur, usd), 1.1);
    EXPECT_EQ(storedCurrency(), "EUR");
    EXPECT_EQ(storedDisplay(), false);

    manager.loadCurrency(gbp, true);
    manager.cancel();
    EXPECT_FALSE(manager.isLoading());
    // Cancelling has emptied the slot of the double, so no late answer can reach the manager.
    EXPECT_FALSE(server->respondWithRates);
}

TEST_F(CurrencyManagerTests, ObserversSeeEveryDisplayCurrency)
{
    CurrencyManager manager;
    manager.setServer(server);
    // The initial text differs from the empty code expected at the end, which tells a missing call
    // from a call without a currency.
    QString shown = "none";
    const Subscription changes = manager.observe("displayCurrency", [&] { shown = manager.displayCurrency().code(); });
    manager.loadCurrency(gbp, false);
    server->respondWithRates({gbp, {{eur, 1.17}}}, {});
    EXPECT_EQ(shown, "GBP");
    manager.loadCurrency(eur, false);
    server->respondWithRates({eur, {{gbp, 0.85}}}, {});
    EXPECT_EQ(shown, "EUR");
    // Hotels have different currencies, so there is no single code to display any more.
    manager.setUseHotelCurrency(true);
    EXPECT_EQ(shown, "");
}

TEST_F(CurrencyManagerTests, RatesConvertBetweenAnyTwoCurrencies)
{
    // Rates are amounts per euro. From dollars to pounds the way leads through the base: 0.85 /
    // 1.1, or about 0.77 pounds for a dollar.
    const ExchangeRates rates{eur, {{usd, 1.1}, {gbp, 0.85}, {CurrencyCode("JPY"), 0}}};
    EXPECT_DOUBLE_EQ(*rates.conversionRate(usd, gbp), 0.85 / 1.1);
    EXPECT_DOUBLE_EQ(*rates.conversionRate(eur, gbp), 0.85);
    EXPECT_DOUBLE_EQ(*rates.conversionRate(gbp, eur), 1 / 0.85);
    // A currency converts to itself even if the table doesn't list it.
    EXPECT_EQ(rates.conversionRate(CurrencyCode("THB"), CurrencyCode("THB")), 1);
    // The yen is listed with a rate of zero, which counts as unknown: it would make prices vanish
    // one way and divide by zero the other.
    for (const char *unknown : {"THB", "JPY", ""}) {
        EXPECT_FALSE(rates.conversionRate(CurrencyCode(unknown), eur)) << unknown;
        EXPECT_FALSE(rates.conversionRate(eur, CurrencyCode(unknown))) << unknown;
    }
    EXPECT_FALSE(ExchangeRates().conversionRate(eur, usd));
}

TEST_F(CurrencyManagerTests, DefaultsToCurrencyOfUserCountry)
{
    // The given country comes first, then that of the network, then that of the operator. With
    // "de" given and "us" from the network the result is EUR. A given country without a known
    // currency, such as "aq", ends the search instead of falling back to "us".
    const struct
    {
        const char *given, *ofNetwork, *ofOperator, *currency;
    } cases[] = {
        {"de", "us", "", "EUR"}, {"", "us", "de", "USD"}, {"", "", "xj", "JPY"}, {"", "", "", ""}, {"aq", "us", "", ""},
    };
    for (const auto &expected : cases) {
        // The previous round has stored a currency, which would be restored and prevent the guess.
        store({}, {});
        CurrencyManager manager;
        manager.setServer(server);
        application->ipCountry = CountryCode(expected.ofNetwork);
        application->operatorCountry = CountryCode(expected.ofOperator);
        manager.guessDefaultCurrency(CountryCode(expected.given));
        EXPECT_EQ(manager.currency().code(), expected.currency);
        EXPECT_EQ(manager.isLoading(), *expected.currency != '\0');
        // Without a guessed currency no request was made, so there is nothing to answer.
        if (manager.isLoading())
            server->respondWithRates({manager.currency(), {{gbp, 0.8}}}, {});
        EXPECT_EQ(manager.useHotelCurrency(), *expected.currency == '\0');
        manager.setCurrency(gbp);
        // A currency chosen by the user outlasts a later guess.
        manager.guessDefaultCurrency(CountryCode("de"));
        EXPECT_EQ(manager.currency(), gbp);
    }
}

TEST_F(CurrencyManagerTests, ServerListReplacesBuiltInList)
{
    const ExperimentVariant download("ios_download_xml_currency", 1);
    CurrencyManager manager;
    manager.setServer(server);
    const auto codes = [&] {
        QStringList codes;
        for (const CurrencyCode &currency : manager.supportedCurrencies())
            codes << currency.code();
        return codes;
    };
    EXPECT_EQ(codes().size(), 51);
    EXPECT_EQ(codes().first(), "AED");
    // A change of language makes the manager fetch the list again, as the names in it are
    // translated.
    NotificationCenter::post(RZLanguageChange);
    // The lower-case code is accepted and converted. The code with four letters and the entry that
    // isn't a map are skipped without spoiling the rest, and the order of the server is kept.
    server->respondWithCurrencies({QVariantMap{{"code", "usd"}, {"name", "Dollar"}}, QVariantMap{{"code", "EURO"}},
                                   QVariantMap{{"code", "EUR"}, {"name", "Euro"}}, "THB"},
                                  {});
    EXPECT_EQ(codes(), QStringList({"USD", "EUR"}));
    EXPECT_EQ(manager.supportedCurrencies()[1].name(), "Euro (EUR)");
    // A failed download keeps the two currencies of the last good list.
    manager.downloadSortedRemoteCurrency();
    server->respondWithCurrencies({}, offline);
    EXPECT_EQ(codes().size(), 2);
}
