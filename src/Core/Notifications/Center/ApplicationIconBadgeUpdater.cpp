/*
 * Recomputes the number on the icon whenever the message threads or the notifications report a
 * change. start() subscribes to the experiment's change notification and applies the current state
 * once; each change then rebuilds the count observers and updates the badge. A tracked variant,
 * asked again at each update, decides whether the server's count takes part in the sum or simply
 * replaces the badge.
 */
#include "Core/Notifications/Center/ApplicationIconBadgeUpdater.h"

#include "Core/Messaging/Threads/P2GMessageThreadsViewModel.h"
#include "Core/Notifications/Center/NotificationCenterExperimentManager.h"
#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Notifications/UserNotifications.h"

static bool countsLikeServer()
{
    return trackVariant("ios_fix_for_app_badge_count") == 1;
}

static void updateBadgeNumber()
{
    const NotificationsModel &model = NotificationsModel::sharedModel();
    int unviewed = model.unviewedNotificationsCount();
    if (countsLikeServer()) {
        // In variant 1 the icon is left alone when badges aren't among the current notification
        // types.
        if (!UserNotifications::shared().currentTypes().badge)
            return;
        // The larger count wins: with 3 unviewed here and 5 from the server, 5 is used. Together
        // with 2 unread threads the icon shows 7.
        unviewed = std::max(unviewed, model.badgeCount());
    }
    // When the session ends, the inbox may be emptied later than the notifications.
    const int unreadThreads =
        RequestIdentity::current().isSignedIn() ? P2GMessageThreadsViewModel::sharedModel().unreadThreadsCount() : 0;
    UserNotifications::shared().setApplicationIconBadgeNumber(unreadThreads + unviewed);
}

static void handleReceivedBadgeCount(const Notification &received)
{
    // Outside variant 1 the received number is shown as it is, without unread threads being added.
    // In variant 1 the sum is computed afresh from the models instead.
    if (countsLikeServer())
        updateBadgeNumber();
    else
        UserNotifications::shared().setApplicationIconBadgeNumber(
            received.info[NotificationsModelReceivedBadgeCountKey].toInt());
}

ApplicationIconBadgeUpdater &ApplicationIconBadgeUpdater::sharedUpdater()
{
    return *singleton([] { return std::make_shared<ApplicationIconBadgeUpdater>(); });
}

void ApplicationIconBadgeUpdater::start()
{
    experimentEnabledChangedObserver_ =
        NotificationCenter::observe(NotificationCenterExperimentManagerExperimentEnabledChangedNotification,
                                    [this](auto) { handleNotificationCenterExperimentEnabledChanged(); });
    // The observer reports later changes only, so the present state has to be applied by hand.
    handleNotificationCenterExperimentEnabledChanged();
}

void ApplicationIconBadgeUpdater::handleNotificationCenterExperimentEnabledChanged()
{
    // Cleared first, so that a repeated call doesn't subscribe twice, and so that nothing stays
    // subscribed once the experiment is off.
    countObservers_.clear();
    if (NotificationCenterExperimentManager::sharedManager().isExperimentEnabled()) {
        // A further message brings back the number that looking at the window has cleared.
        countObservers_.on({P2GMessageThreadsViewModelUnreadMessageCountChangedNotification,
                            P2GMessageThreadsViewModelUnreadThreadCountChangedNotification,
                            NotificationsModelNotificationsChangedNotification},
                           updateBadgeNumber);
        countObservers_.on(NotificationsModelReceivedBadgeCountNotification, handleReceivedBadgeCount);
    }
    updateBadgeNumber();
}
