/*
 * Checks which currency changes are logged with the previous currency, by reading back the
 * recorded events.
 */
#include "Core/DataModel/Reservation/CurrencyTracking.h"

#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Tracking/EventsSoFar.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <gtest/gtest.h>

TEST(CurrencyTrackingTests, LogsPreviousCurrencyOnlyWhenCleared)
{
    const ExperimentVariant experiment("ios_currency_analytics", 1);
    // Must stay in scope, since tracking is tied to the subscription.
    const Subscription tracking = trackCurrencyChanges();
    // Discards events recorded before the changes.
    eventsSoFar();
    // USD to CHF logs no old currency; clearing CHF does.
    for (const char *code : {"USD", "CHF", ""})
        CurrencyManager::instance()->setCurrency(CurrencyCode(code));
    QStringList logged;
    for (const QVariant &data : eventsSoFar()["data"].toList()) {
        if (data.toMap().contains("old_currency"))
            logged << data.toMap()["old_currency"].toString();
    }
    EXPECT_EQ(logged, QStringList{"CHF"});
}
