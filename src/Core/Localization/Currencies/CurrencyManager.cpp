/*
 * Keeps the user's currency, the matching exchange rates and the choice between converted and
 * original prices, and stores the choices. loadCurrency() is the one path by which rates arrive:
 * its callback takes over rates, currency and choice together and then notifies. Until the first
 * load succeeds, prices stay in each property's currency even if a currency was restored. The
 * handle in call_ doubles as the loading state, so there is at most one load of rates at a time.
 */
#include "Core/Localization/Currencies/CurrencyManager.h"

#include "Core/Localization/Currencies/CountryCurrencies.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"

static const QString currencyKey = QStringLiteral("currency");
static const QString useHotelCurrencyKey = QStringLiteral("use_hotel_currency");

// Some currencies have been replaced since they were chosen.
static CurrencyCode storedCurrency()
{
    const QString code = UserDefaults::standard()->string(currencyKey);
    return CurrencyCode(code == "VEF" ? "USD" : code == "LTL" ? "EUR" : code);
}

// Only the currency is restored here. useHotelCurrency_ stays true until rates arrive, and
// loadMissingRates() reads the stored choice. The list of currencies is downloaded again after a
// language change because it contains translated names.
CurrencyManager::CurrencyManager()
    : currency_(storedCurrency()),
      languageChanges_(NotificationCenter::observe(RZLanguageChange,
                                                   [this](const Notification &) { downloadSortedRemoteCurrency(); }))
{
}

const std::shared_ptr<CurrencyManager> &CurrencyManager::instance()
{
    return singleton([] { return std::make_shared<CurrencyManager>(); });
}

const Fields &CurrencyManager::fields() const
{
    // "displayCurrency" follows from two other properties, which are named as its sources.
    // "isLoading" has none, so setCall() announces its changes.
    static const Fields table = Object::fields().with({
        property("currency", &CurrencyManager::currency, &CurrencyManager::setCurrency),
        property("useHotelCurrency", &CurrencyManager::useHotelCurrency, &CurrencyManager::setUseHotelCurrency),
        derived("displayCurrency", &CurrencyManager::displayCurrency, {"currency", "useHotelCurrency"}),
        derived("isLoading", &CurrencyManager::isLoading),
    });
    return table;
}

void CurrencyManager::setServer(std::shared_ptr<CurrencyServer> server)
{
    server_ = std::move(server);
    loadMissingRates();
}

void CurrencyManager::loadMissingRates()
{
    // The base is empty until rates have loaded, so it shows whether any are missing.
    if (!currency_ || exchangeRates_.base || isLoading())
        return;
    // If the rates for the first guess never loaded, no choice was stored.
    const QVariant useHotelCurrency = UserDefaults::standard()->object(useHotelCurrencyKey);
    // Without a stored choice, tablets show each property's currency and other devices convert.
    loadInitialCurrency(currency_, useHotelCurrency.isValid() ? useHotelCurrency.toBool() : Device::isTablet());
}

// The screens that are open show prices in each property's currency until then.
void CurrencyManager::loadInitialCurrency(const CurrencyCode &currency, bool useHotelCurrency)
{
    // If prices stay in each property's currency, the new rates don't alter them and nothing is
    // posted.
    loadCurrency(currency, useHotelCurrency, [useHotelCurrency](const ExchangeRates &, const Error &error) {
        if (!error && !useHotelCurrency)
            NotificationCenter::post(RZCurrencyUniChange);
    });
}

void CurrencyManager::setCurrency(const CurrencyCode &currency)
{
    if (change("currency", currency_, currency))
        UserDefaults::standard()->set(currencyKey, currency ? QVariant(currency.code()) : QVariant());
}

void CurrencyManager::setUseHotelCurrency(bool use)
{
    change("useHotelCurrency", useHotelCurrency_, use);
    // Stored even if unchanged: true is also the initial value, and loadMissingRates() must be
    // able to tell a choice from none.
    UserDefaults::standard()->set(useHotelCurrencyKey, use);
}

CurrencyCode CurrencyManager::displayCurrencyFor(const CurrencyCode &currency) const
{
    // Tests whether a rate exists, not its value. Without one the amount keeps its own currency,
    // so it is never labelled with a currency it wasn't converted to.
    return !useHotelCurrency_ && exchangeRates_.conversionRate(currency, currency_) ? currency_ : currency;
}

void CurrencyManager::loadCurrency(const CurrencyCode &currency, bool useHotelCurrency, const Completion &completion)
{
    // Ends an earlier load, so that its late answer can't replace the newer choice.
    cancel();
    const auto finished = [=, this](const ExchangeRates &rates, const Error &error) {
        // Cleared first, so that observers and the completion see that loading has ended and may
        // start another load.
        setCall({});
        if (!error) {
            // The rates must be in place before the setters below, which notify observers that may
            // format prices at once.
            exchangeRates_ = rates;
            setCurrency(rates.base);
            setUseHotelCurrency(useHotelCurrency);
        }
        NotificationCenter::post(currenciesUpdated);
        if (completion)
            completion(rates, error);
    };
    // Without a server, neither the notification nor the completion follows.
    if (server_)
        setCall(server_->getExchangeRates(currency ? currency : currency_, finished));
}

void CurrencyManager::cancel()
{
    // Without a running call, observers aren't told of a change.
    if (call_)
        setCall({});
}

void CurrencyManager::setCall(RequestHandle call)
{
    willChange("isLoading");
    call_ = std::move(call);
    didChange("isLoading");
}

void CurrencyManager::guessDefaultCurrency(const CountryCode &country)
{
    if (currency_ || isLoading()) // the user may be choosing one
        return loadMissingRates();
    ApplicationServices &application = ApplicationServices::shared();
    // The given country comes first, then that of the IP address, then that of the mobile
    // operator.
    CountryCode home = country ? country : application.ipCountryCode();
    if (!home)
        home = application.operatorCountryCode();
    const CurrencyCode guess = currencyForCountryCode(home.code());
    // The currency stays empty, so a later call can guess again.
    if (!guess)
        return;
    // Set before the rates load, so the guess is kept even if loading fails; loadMissingRates()
    // can then catch up.
    setCurrency(guess);
    loadInitialCurrency(guess, Device::isTablet() && useHotelCurrency_);
    NotificationCenter::post(PricesNeedReloadingNotification);
}

CurrencyCode CurrencyManager::currencyCodeForUserCountry() const
{
    return currencyForCountryCode(ApplicationServices::shared().ipCountryCode().code());
}

void CurrencyManager::downloadSortedRemoteCurrency()
{
    // The server is checked first, so the experiment isn't tracked when nothing could be
    // downloaded.
    if (!server_ || downloadExperiment_.trackVariant() == 0)
        return;
    const auto finished = [this](const QVariantList &items, const Error &error) {
        // After an error the previous list remains in use.
        if (!error)
            currencyDatasource_.setRemoteCodesWithItems(items);
    };
    currenciesCall_ = server_->getCurrencies(finished);
}
