#include "Core/Stores/Results/DisplayCurrency.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/CurrencyManager.h"
#include "Core/Localization/CurrencyNotifications.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Foundation/NotificationCenter.h"

static CurrencyCode currencyOfProperties()
{
    const CurrencyCode ofResults = HotelResults::instance().hotelCurrency();
    return ofResults ? ofResults : orEmpty(Resvana::currentResvana()->hotel()).currencyCode;
}

CurrencyCode chosenDisplayCurrency()
{
    const CurrencyManager &manager = *CurrencyManager::instance();
    return manager.useHotelCurrency() ? CurrencyCode() : manager.currency();
}

void changeDisplayCurrency(const CurrencyCode &choice, std::function<void(const Error &)> completion)
{
    const auto finished = [completion = std::move(completion)](const ExchangeRates &, const Error &error) {
        if (!error) {
            HotelResults::instance().updateFiltersWithCurrencyManager(*CurrencyManager::instance());
            NotificationCenter::post(PricesNeedReloadingNotification);
            NotificationCenter::post(RZCurrencyUniChange);
        }
        completion(error);
    };
    CurrencyManager::instance()->loadCurrency(choice ? choice : currencyOfProperties(), !choice, finished);
}
