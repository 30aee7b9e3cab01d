/*
 * Asks for background location access one second after it is told of a current stay. A flag limits
 * each object to one offer, and the stored reservation number keeps the same stay from being
 * offered again after a restart.
 */
#include "Core/Trips/BackgroundLocationOffer.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Locating/ResvanaLocationManager.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Clock.h"

static const QString promptedResvanaKey =
    QStringLiteral("ResvanaLocationManagerPastResvanaIDWithAlwaysLocationAccessPrompt");

static void askForLocationAccess(const QString &number)
{
    ResvanaLocationManager::sharedLocationManager()->askForBackgroundLocationAccessIfNeededWithCompletionHandler(
        [number] {
            // Stored on completion and not when scheduling, so an offer that never ran can be made
            // again.
            KeyValueStorage::defaultStorage().storeObject(number, promptedResvanaKey,
                                                          KeyValueStorageReservationsDomain);
            KeyValueStorage::defaultStorage().synchronizeOnBackground();
        });
}

void BackgroundLocationOffer::scheduleIfNeeded(const RZCompletedResvana &resvana)
{
    if (alwaysLocationAccessPromptShown_ || !resvana.isCurrent())
        return;
    const QVariant prompted =
        KeyValueStorage::defaultStorage().objectForKey(promptedResvanaKey, KeyValueStorageReservationsDomain);
    if (prompted == resvana.resvana_id)
        return;
    // Set before the delay starts, so a second call within that second schedules nothing.
    alwaysLocationAccessPromptShown_ = true;
    // Copies the number, as the reservation may be gone when the timer fires.
    delay_ = Clock::after(1, [number = resvana.resvana_id] { askForLocationAccess(number); });
}
