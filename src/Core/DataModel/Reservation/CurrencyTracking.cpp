/*
 * Watches the user's currency and, if the experiment is on, logs an event when it becomes empty,
 * with the hotel of the current reservation if there is one.
 */
#include "Core/DataModel/Reservation/CurrencyTracking.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static void logClearedCurrency(const CurrencyCode &previous)
{
    QVariantMap data{{"old_currency", previous.code()}};
    if (const auto hotel = Resvana::currentResvana()->hotel()) {
        data["hotel_id"] = QString::number(hotel->hotel_id);
        if (hotel->currencyCode)
            data["currency_code"] = hotel->currencyCode.code();
    }
    EventLog::skrell("currency_code_analytics_currency_manager", data);
}

Subscription trackCurrencyChanges()
{
    const auto &manager = CurrencyManager::instance();
    const auto last = std::make_shared<CurrencyCode>(manager->currency());
    return manager->observe("currency", [last] {
        const CurrencyCode current = CurrencyManager::instance()->currency();
        // Updated on each notification, whether or not an event follows. Going from EUR to none
        // logs EUR as the old currency; going from EUR to USD just moves the stored value on.
        const CurrencyCode previous = std::exchange(*last, current);
        if (current != previous && trackVariant("ios_currency_analytics") > 0 && !current)
            logClearedCurrency(previous);
    });
}
