/*
 * Derives one flag from the notifications model's status and stores it for the next launch. The
 * constructor reads the stored flag, start() corrects it for a signed-out user and then starts the
 * model, and each status change passes through setExperimentEnabled().
 */
#include "Core/Notifications/Center/NotificationCenterExperimentManager.h"

#include "Core/Notifications/Center/NotificationsModel.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "FoundationExtensions/DynamicValue.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/Singletons.h"

static const QString enabledKey = QStringLiteral("notification_center_experiment_enabled");

NotificationCenterExperimentManager &NotificationCenterExperimentManager::sharedManager()
{
    return *singleton([] { return std::make_shared<NotificationCenterExperimentManager>(); });
}

NotificationCenterExperimentManager::NotificationCenterExperimentManager()
{
    const QVariant stored = KeyValueStorage::defaultStorage().objectForKey(enabledKey);
    // A missing entry or one that isn't a number counts as off.
    experimentEnabled_ = isNumber(stored) && stored.toBool();
}

void NotificationCenterExperimentManager::start()
{
    // While the account is still being restored, the stored decision stands.
    if (!RequestIdentity::current().isSignedIn() && !AccountSession::isAwaitingRestore())
        setExperimentEnabled(false);
    // Subscribed before the model starts loading, so that no status change is missed.
    notificationsModelStatusChangedObserver_ = NotificationCenter::observe(
        NotificationsModelStatusChangedNotification, [this](auto) { handleNotificationsModelStatus(); });
    NotificationsModel::sharedModel().loadPersistedNotifications();
    NotificationsModel::sharedModel().refreshNotifications();
}

void NotificationCenterExperimentManager::handleNotificationsModelStatus()
{
    // Unknown counts as off too, so the end of a session switches the centre off.
    setExperimentEnabled(NotificationsModel::sharedModel().status() == NotificationsModel::Status::Supported);
}

void NotificationCenterExperimentManager::setExperimentEnabled(bool isEnabled)
{
    // The new value is in place before the notification is posted, so observers already read it.
    if (std::exchange(experimentEnabled_, isEnabled) == isEnabled)
        return;
    KeyValueStorage::defaultStorage().storeObject(isEnabled, enabledKey);
    KeyValueStorage::defaultStorage().synchronizeOnBackground();
    NotificationCenter::post(NotificationCenterExperimentManagerExperimentEnabledChangedNotification, this);
}
