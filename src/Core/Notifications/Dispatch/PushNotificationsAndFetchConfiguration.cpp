/*
 * Turns the system's registration answers into tracking events and keeps a stored record of the
 * token and of the users the server may link to it. A new or known token leads to
 * uploadDeviceToken(), which repeats sendDeviceInfo() through RepeatedRequest. That function
 * widens the list of users before the request and narrows it to one after success, and
 * isDeviceRegisteredForUser() reads the same list to decide whether pushes can be for someone
 * else.
 */
#include "Core/Notifications/Dispatch/PushNotificationsAndFetchConfiguration.h"

#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/RepeatedRequest.h"
#include "Core/Networking/Requests/Application/RZKUpdateDeviceInfoRequestConfig.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/Attribution/DeepLinkingAnalytic.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/UserDefaults.h"

namespace {

const QString tokenKey = QStringLiteral("device_token");
// The users whose pushes the server may send to the device; 0 for those of a signed-out device. Only one is left when
// the server has accepted a registration.
const QString tokenUsersKey = QStringLiteral("device_token_users");

// Once for each installation.
void recordPromptAnswer(const QString &onceKey, bool isEnabled)
{
    // Success and failure use separate keys, so an installation that first fails and later
    // registers records both answers.
    if (UserDefaults::standard()->boolean(onceKey))
        return;
    if (isEnabled)
        EventLog::skrell("registered_for_push_notifications");
    EventLog::skrell("prompted_for_push",
                     DeepLinkingAnalytic::dictionaryByAppendingParameters({{"push_enabled", isEnabled ? "Y" : "N"}}));
    UserDefaults::standard()->set(onceKey, true);
}

void trackRegistration(const char *label)
{
    GoogleAnalyticsHelper::trackEvent("Notification request Response", "Notification Registration", label);
}

QVariantList usersOfToken()
{
    return KeyValueStorage::defaultStorage().objectForKey(tokenUsersKey, KeyValueStorageAccountDomain).toList();
}

void setUsersOfToken(const QVariantList &users)
{
    KeyValueStorage::defaultStorage().storeObject(users, tokenUsersKey, KeyValueStorageAccountDomain);
}

RequestHandle sendDeviceInfo(const RepeatedRequest::Completion &completion)
{
    const QVariant user = RequestIdentity::current().userID;
    // The user is listed before the request leaves, because the server may accept it even if the
    // answer gets lost. When user 7 signs out, {7} becomes {7, 0}, and success leaves {0}.
    if (!usersOfToken().contains(user))
        setUsersOfToken(usersOfToken() << user);
    return backend().send(RZKUpdateDeviceInfoRequestConfig::requestWithDefaults(),
                          [=](const QVariant &, const Error &error) {
                              if (!error)
                                  setUsersOfToken({user});
                              // RepeatedRequest learns from the error whether to try again.
                              completion(error);
                          });
}

} // namespace

void PushNotificationsAndFetchConfiguration::didRegisterUserNotificationSettings(const UIUserNotificationTypes &granted)
{
    GoogleAnalyticsHelper::trackEvent(
        "user notification settings registration response", "Notification Registration",
        QStringLiteral("badge:%1, sound:%2, alert:%3").arg(granted.badge).arg(granted.sound).arg(granted.alert));
    QVariantMap types;
    const std::pair<const char *, bool> all[] = {
        {"badges", granted.badge}, {"alert", granted.alert}, {"sound", granted.sound}};
    // Types that weren't granted are left out: badge and sound alone give {badges: 1, sound: 1}.
    for (const auto &[name, isGranted] : all) {
        if (isGranted)
            types.insert(name, 1);
    }
    EventLog::skrell("notification_settings", types);
}

void PushNotificationsAndFetchConfiguration::didRegisterForRemoteNotificationsWithDeviceToken(const QByteArray &token)
{
    trackRegistration("Authorized");
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    const QString text = token.toHex(), known = storage.objectForKey(tokenKey, KeyValueStorageAccountDomain).toString();
    // A known token isn't stored again, but it's uploaded all the same.
    if (text != known) {
        EventLog::skrell(known.isEmpty() ? "new_APNS_token_created" : "APNS_token_updated");
        storage.storeObject(text, tokenKey, KeyValueStorageAccountDomain);
        recordPromptAnswer("push_registered", true);
    }
    uploadDeviceToken();
}

void PushNotificationsAndFetchConfiguration::didFailToRegisterForRemoteNotifications()
{
    trackRegistration("Denied");
    EventLog::skrell("failed_to_register_push_notifications");
    // With the token gone, a later registration counts as new, even if the system returns the same
    // token.
    KeyValueStorage::defaultStorage().removeObjectForKey(tokenKey, KeyValueStorageAccountDomain);
    recordPromptAnswer("push_register_failed", false);
}

void PushNotificationsAndFetchConfiguration::uploadDeviceToken()
{
    constexpr double interval = 60; // seconds
    singleton([] { return RepeatedRequest(interval, sendDeviceInfo); }).start();
}

bool PushNotificationsAndFetchConfiguration::isDeviceRegisteredForUser()
{
    // With user 0 current, {7, 0} gives false because of the 7. An empty list gives true, as no
    // upload has named a user yet.
    return std::ranges::all_of(usersOfToken(), [user = RequestIdentity::current().userID](const QVariant &each) {
        return each.toLongLong() == user;
    });
}
