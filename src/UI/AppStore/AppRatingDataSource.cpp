/*
 * Keeps the facts that decide about the rating prompt in the default key-value storage, apart from
 * crashes, which are counted by the tracking manager. The functions hold no state of their own, so
 * each call reads or writes the storage directly. A key that was never stored reads as false,
 * zero, an empty map or an invalid date, and the code takes these as "not due", "no sessions",
 * "not rated" and "never dismissed".
 */
#include "UI/AppStore/AppRatingDataSource.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/PreviousRun.h"
#include "Core/Tracking/RZSkrellManager.h"
#include "Platform/Foundation/Calendar.h"

static const QString showFlagKey = QStringLiteral("app_rating_should_show_flag");
static const QString sessionsKey = QStringLiteral("sessions_count");
static const QString ratedVersionsKey = QStringLiteral("app_rating_version");
static const QString dismissalKey = QStringLiteral("app_rating_long_term_dismiss_timestamp");

static KeyValueStorage &ratingStorage()
{
    return KeyValueStorage::defaultStorage();
}

bool AppRatingDataSource::shouldShowFlag()
{
    return ratingStorage().objectForKey(showFlagKey).toBool();
}

void AppRatingDataSource::setShowFlag(bool shouldShow)
{
    ratingStorage().storeObject(shouldShow, showFlagKey);
}

int AppRatingDataSource::incrementSessionCount()
{
    // A missing count reads as 0, so the first call stores and returns 1.
    const int count = ratingStorage().objectForKey(sessionsKey).toInt() + 1;
    ratingStorage().storeObject(count, sessionsKey);
    return count;
}

bool AppRatingDataSource::isRatedForCurrentVersion()
{
    return ratingStorage().objectForKey(ratedVersionsKey).toMap().value(appVersionWithDevice()).toBool();
}

void AppRatingDataSource::setRatedForCurrentVersion()
{
    // The map is a copy: change it and store it whole, or the entries of earlier versions are
    // lost. A new version has no entry yet and so counts as unrated.
    QVariantMap versions = ratingStorage().objectForKey(ratedVersionsKey).toMap();
    versions.insert(appVersionWithDevice(), 1);
    ratingStorage().storeObject(versions, ratedVersionsKey);
}

bool AppRatingDataSource::shouldShowBasedOnLongTermDismissal()
{
    constexpr int daysUntilNextPrompt = 180;
    const QDateTime dismissed = ratingStorage().objectForKey(dismissalKey).toDateTime();
    // Both dates are taken in the calendar's zone, and whole dates are compared, not hours. After
    // a dismissal late on 1 January of a common year, 29 June is 179 days away and still too
    // early, while 30 June is 180 and passes.
    return !dismissed.isValid()
        || dismissed.toTimeZone(Calendar::zone()).date().daysTo(Calendar::today()) >= daysUntilNextPrompt;
}

void AppRatingDataSource::setDoNotShowLongTermTimestamp()
{
    ratingStorage().storeObject(Calendar::now(), dismissalKey);
}

bool AppRatingDataSource::appDidCrash()
{
    return RZSkrellManager::sharedSkrellManager().numberOfSkrells(appCrashEvent) > 0;
}
