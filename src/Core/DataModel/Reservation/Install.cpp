#include "Core/DataModel/Reservation/CurrencyTracking.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Storage/UserDefaults.h"

// The flag is still set if the application ended while the reservation form was open.
static void trackInterruptedReservation()
{
    const QString key = "RZUserFillsOutResvanaProcessFormUser";
    const auto defaults = UserDefaults::standard();
    if (defaults->boolean(key))
        GoogleAnalyticsHelper::trackEvent("Interrupted", "resvana_process");
    defaults->remove(key);
}

void installCoreReservation(Lifecycle &app)
{
    app.on(LaunchPhase::Connect, [&app] { app.keep(trackCurrencyChanges()); });
    app.on(LaunchPhase::Refresh, trackInterruptedReservation);
}
