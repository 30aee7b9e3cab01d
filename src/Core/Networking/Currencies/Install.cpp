/*
 * Connects CurrencyManager to the application's lifecycle: it gets its server in the Connect
 * phase, and picks a default currency once the start-up response is there. When the connection
 * changes, a manager that already has a currency is asked again.
 */
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Networking/Currencies/RemoteCurrencyServer.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/Device.h"

void installCoreCurrencies(Lifecycle &app)
{
    app.on(LaunchPhase::Connect,
           [] { CurrencyManager::instance()->setServer(std::make_shared<RemoteCurrencyServer>()); });
    app.on(AppEvent::ConnectionChanged, [] {
        CurrencyManager &currencies = *CurrencyManager::instance();
        if (currencies.currency())
            currencies.guessDefaultCurrency({}); // loads its rates if they are missing
    });
    app.onStartUpResponse([](const RZJSONGetAppUpdate &) {
        // Tablets pass an empty country, so the operator's country counts on other devices only.
        const CountryCode home =
            Device::isTablet() ? CountryCode() : ApplicationServices::shared().operatorCountryCode();
        CurrencyManager::instance()->guessDefaultCurrency(home);
        CurrencyManager::instance()->downloadSortedRemoteCurrency();
    });
}
