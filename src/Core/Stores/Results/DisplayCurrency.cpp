/*
 * Switches the currency that prices are shown in, either to each property's own or to a chosen one
 * whose rates are loaded first. Both ways end in the same update of the filters and screens, which
 * runs before the completion.
 */
#include "Core/Stores/Results/DisplayCurrency.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/Currencies/CurrencyNotifications.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Platform/Foundation/NotificationCenter.h"

static void displayCurrencyChanged()
{
    // The filters are converted before the notifications, so that screens reloading in response
    // find the price filter in the new currency.
    HotelResults::instance().updateFiltersWithCurrencyManager(*CurrencyManager::instance());
    NotificationCenter::post(PricesNeedReloadingNotification);
    NotificationCenter::post(RZCurrencyUniChange);
}

void changeDisplayCurrency(const CurrencyCode &choice, std::function<void(const Error &)> completion)
{
    CurrencyManager &manager = *CurrencyManager::instance();
    if (!choice) {
        // A download that is still running would undo the choice.
        manager.cancel();
        manager.setUseHotelCurrency(true);
        displayCurrencyChanged();
        completion({});
        return;
    }
    manager.loadCurrency(choice, false,
                         [completion = std::move(completion)](const ExchangeRates &, const Error &error) {
                             // After a failure only the completion runs, with the error.
                             if (!error)
                                 displayCurrencyChanged();
                             completion(error);
                         });
}
