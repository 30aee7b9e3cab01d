#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Networking/Currencies/RemoteCurrencyServer.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Lifecycle.h"
#include "Platform/Foundation/Device.h"

void installCoreCurrencies(Lifecycle &app)
{
    app.on(LaunchPhase::Connect,
           [] { CurrencyManager::instance()->setServer(std::make_shared<RemoteCurrencyServer>()); });
    app.onStartUpResponse([](const RZJSONGetAppUpdate &) {
        const CountryCode home =
            Device::isTablet() ? CountryCode() : ApplicationServices::shared().operatorCountryCode();
        CurrencyManager::instance()->guessDefaultCurrency(home);
        CurrencyManager::instance()->downloadSortedRemoteCurrency();
    });
}
