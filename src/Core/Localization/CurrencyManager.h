#pragma once

#include "Core/Localization/CurrencyServer.h"
#include "Core/Localization/RZCurrencyDatasource.h"
#include "Core/Support/CountryCode.h"
#include "Core/Tracking/RZStableExperiment.h"
#include "Platform/Foundation/Object.h"

// Posted after each attempt to load exchange rates.
inline const QString currenciesUpdated = QStringLiteral("currenciesUpdated");

// In which currency the user reads prices, and what the others are worth in it. Main thread.
class CurrencyManager : public Object
{
public:
    using Completion = CurrencyServer::RatesCompletion;

    // With what the user chose the last time.
    CurrencyManager();
    static const std::shared_ptr<CurrencyManager> &instance();
    // Loads the rates for the user's currency. Without a server, none are loaded.
    void setServer(std::shared_ptr<CurrencyServer> server);

    // Empty until the user, or the country they come from, has decided.
    const CurrencyCode &currency() const { return currency_; }
    void setCurrency(const CurrencyCode &currency);
    // Prices stand in each property's own currency: by choice, or because no rates have come yet.
    bool useHotelCurrency() const { return useHotelCurrency_; }
    void setUseHotelCurrency(bool use);

    const ExchangeRates &exchangeRates() const { return exchangeRates_; }
    // What amounts in this currency are shown in: without a rate for it, they stay as they are.
    CurrencyCode displayCurrencyFor(const CurrencyCode &currency) const;

    // Makes this the user's currency once its rates have come; without one, the user keeps theirs. When no rates come,
    // everything stays as it was.
    void loadCurrency(const CurrencyCode &currency, bool useHotelCurrency, const Completion &completion = {});
    bool isLoading() const { return call_ != nullptr; }
    void cancel();

    // The first choice, by the user's country, or else by where the network says they are. Once there is a currency,
    // loads its rates if they are still missing.
    void guessDefaultCurrency(const CountryCode &country);
    CurrencyCode currencyCodeForUserCountry() const;

    std::vector<CurrencyCode> supportedCurrencies() const { return currencyDatasource_.supportedCurrencies(); }
    void downloadSortedRemoteCurrency();

    const Fields &fields() const override;

private:
    void loadMissingRates();
    void setCall(std::shared_ptr<Cancellable> call);

    std::shared_ptr<CurrencyServer> server_;
    CurrencyCode currency_;
    bool useHotelCurrency_ = true;
    ExchangeRates exchangeRates_;
    std::shared_ptr<Cancellable> call_;

    RZCurrencyDatasource currencyDatasource_;
    RZStableExperiment downloadExperiment_{"ios_download_xml_currency", "ios_download_xml_currency"};
    std::shared_ptr<Cancellable> currenciesCall_;
    Subscription languageChanges_;
};
