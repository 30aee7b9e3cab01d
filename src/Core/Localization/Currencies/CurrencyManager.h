#pragma once

#include "Core/Localization/Currencies/CurrencyServer.h"
#include "Core/Localization/Currencies/RZCurrencyDatasource.h"
#include "Core/Support/CountryCode.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

// The user's display currency and its exchange rates. Main thread only.
// CurrencyNotifications.h says what to observe.
class CurrencyManager : public Object
{
public:
    using Completion = CurrencyServer::RatesCompletion;

    // Restores the user's last choice.
    CurrencyManager();
    static const std::shared_ptr<CurrencyManager> &instance();
    // Loads the rates for the user's currency. Without a server, none are loaded.
    void setServer(std::shared_ptr<CurrencyServer> server);

    // Empty until chosen by the user or guessed from their country.
    const CurrencyCode &currency() const { return currency_; }
    void setCurrency(const CurrencyCode &currency);
    // Prices are shown in each property's currency, by choice or because no rates have loaded.
    bool useHotelCurrency() const { return useHotelCurrency_; }
    void setUseHotelCurrency(bool use);
    // The one that prices are converted to; empty if they are shown in each property's currency.
    CurrencyCode displayCurrency() const { return useHotelCurrency_ ? CurrencyCode() : currency_; }

    const ExchangeRates &exchangeRates() const { return exchangeRates_; }
    // The currency in which these amounts are shown; unchanged if there is no rate.
    CurrencyCode displayCurrencyFor(const CurrencyCode &currency) const;

    // Switches to this currency once its rates have loaded; an empty code keeps the current one. A failed load changes
    // nothing.
    void loadCurrency(const CurrencyCode &currency, bool useHotelCurrency, const Completion &completion = {});
    bool isLoading() const { return bool(call_); }
    void cancel();

    // Picks the initial currency from the user's country, or else the IP country. If one is already set, loads its
    // rates if missing.
    void guessDefaultCurrency(const CountryCode &country);
    CurrencyCode currencyCodeForUserCountry() const;

    std::vector<CurrencyCode> supportedCurrencies() const { return currencyDatasource_.supportedCurrencies(); }
    void downloadSortedRemoteCurrency();

    const Fields &fields() const override;

private:
    void loadMissingRates();
    void loadInitialCurrency(const CurrencyCode &currency, bool useHotelCurrency);
    void setCall(RequestHandle call);

    std::shared_ptr<CurrencyServer> server_;
    CurrencyCode currency_;
    bool useHotelCurrency_ = true;
    ExchangeRates exchangeRates_;
    RequestHandle call_;

    RZCurrencyDatasource currencyDatasource_;
    RZStableExperiment downloadExperiment_{"ios_download_xml_currency", "ios_download_xml_currency"};
    RequestHandle currenciesCall_;
    Subscription languageChanges_;
};
