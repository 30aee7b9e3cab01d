#include "Core/DataModel/Reservation/CurrencyTracking.h"
#include "Core/DataModel/Reservation/FormInProgress.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"

// The flag is still set if the application ended while the reservation form was open.
static void trackInterruptedReservation()
{
    if (isUserFillsOutResvanaProcessForm())
        GoogleAnalyticsHelper::trackEvent("Interrupted", "resvana_process");
    cleanupUserFillsOutResvanaProcessForm();
}

void installCoreReservation(Lifecycle &app)
{
    app.on(LaunchPhase::Connect, [&app] { app.keep(trackCurrencyChanges()); });
    app.on(LaunchPhase::Refresh, trackInterruptedReservation);
}
