/*
 * Watches the remaining background time while guides are being downloaded and shows a notification
 * when it runs short. Entering the background starts a timer, whose checks go on until the time or
 * the downloads run out. Returning to the foreground ends the timer and makes the reminder ready
 * for the next time.
 */
#include "Core/Guides/Notifying/GuideDownloadReminder.h"

#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/BackgroundTime.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Notifications/UserNotifications.h"

static void trackReminder(const QString &action, const QString &event, const QVariantMap &data = {})
{
    GoogleAnalyticsHelper::trackEvent(action, "Cityguide Persistence");
    EventLog::skrell(event, data);
}

void GuideDownloadReminder::didEnterBackground()
{
    const int downloads = CityGuidesPersistence::sharedPersistence()->numberOfDownloads();
    if (downloads == 0)
        return;
    GoogleAnalyticsHelper::trackEvent("Guide loader did enter background", "Cityguide Persistence", {}, downloads);
    constexpr double interval = 10; // seconds
    // The timer is set before the first check, because that check may already have to end it.
    timer_ = Clock::every(interval, [this] { checkRemainingTime(); });
    checkRemainingTime();
}

void GuideDownloadReminder::checkRemainingTime()
{
    constexpr double lastMinute = 60;
    const int downloads = CityGuidesPersistence::sharedPersistence()->numberOfDownloads();
    if (downloads == 0)
        return timer_.end();
    const double remaining = BackgroundTime::remaining();
    // Checks are 10 seconds apart: with 65 seconds left nothing happens, and the next one, at
    // about 55, shows the reminder. The flag keeps later checks from showing it again.
    if (remaining <= lastMinute && !isWaitingForReturn_)
        showReminder();
    // A check that finds no time left can do both: show the reminder, if it wasn't shown yet, and
    // report the expiry.
    if (remaining > 0)
        return;
    timer_.end();
    trackReminder("Guide downloader background task expired", "guides_background_download_expired",
                  {{"unfinishedDownloads", downloads}});
}

void GuideDownloadReminder::showReminder()
{
    isWaitingForReturn_ = true;
    UserNotifications::shared().present({.identifier = "guide_download_interrupted",
                                         .title = translatedStringForTag("mcg_download_interrupted_return"),
                                         .body = translatedStringForTag("mcg_download_interrupted_text")});
    trackReminder("Guide downloader background reminder shown", "guide_background_reminder_shown");
}

void GuideDownloadReminder::willEnterForeground()
{
    timer_.end();
    // Only a return after a reminder is tracked, and only once, as the flag is cleared in the same
    // step.
    if (std::exchange(isWaitingForReturn_, false))
        trackReminder("Guide downloader background reminder returned", "guide_background_reminder_returned");
}
