/*
 * Hooks the reservation code into the launch phases of the application. The services phase
 * subscribes to three reservation notifications, each of which recomputes the clear-urgency
 * setting from the current destination, search location and hotel. The connect phase starts
 * currency tracking, and the refresh phase reports a reservation form that was left open.
 */
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Reservation/CurrencyTracking.h"
#include "Core/DataModel/Reservation/FormInProgress.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/ClearUrgency.h"
#include "Core/Support/CoreNotifications.h"
#include "Core/Support/Lifecycle.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/NotificationCenter.h"

// The flag is still set if the application ended while the reservation form was open.
static void trackInterruptedReservation()
{
    if (isUserFillsOutResvanaProcessForm())
        GoogleAnalyticsHelper::trackEvent("Interrupted", "resvana_process");
    // Has to follow the check, which reads the flag that this removes. If the flag stayed, the
    // next launch would report the same interruption again.
    cleanupUserFillsOutResvanaProcessForm();
}

static void updateClearUrgency()
{
    const Resvana &stay = *Resvana::currentResvana();
    setupClearUrgencySettingForDestinationLocation(orEmpty(stay.destination()).countryCode(),
                                                   orEmpty(stay.searchLocation()).countryCode(),
                                                   stay.hotel() ? city(*stay.hotel())->countryCode() : CountryCode());
}

void installCoreReservation(Lifecycle &app)
{
    app.on(LaunchPhase::Services, [&app] {
        for (const QString &name : {RZResvanaObjectWasResetNotification, RZResvanaObjectHotelChangedNotification,
                                    RZResvanaObjectWasChangedNotification})
            app.keep(NotificationCenter::observe(name, [](const Notification &) { updateClearUrgency(); }));
    });
    app.on(LaunchPhase::Connect, [&app] { app.keep(trackCurrencyChanges()); });
    app.on(LaunchPhase::Refresh, trackInterruptedReservation);
}
