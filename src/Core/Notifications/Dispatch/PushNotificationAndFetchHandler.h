#pragma once

#include "Platform/Notifications/UIUserNotification.h"

#include <functional>

enum class UIBackgroundFetchResult { NewData, NoData, Failed };

// Handles the notifications of one feature. Each function receives all notifications, and ignores those of other
// features.
class PushNotificationAndFetchHandler
{
public:
    // Must be called exactly once, on any thread.
    using Completion = std::function<void(UIBackgroundFetchResult)>;

    virtual ~PushNotificationAndFetchHandler() = default;

    // The notification arrived while the application is on screen.
    virtual void handleForegroundNotification(const DeliveredNotification &) {}
    // The user opened the application from the notification, or from the button that it names.
    virtual void handleInactiveNotification(const DeliveredNotification &) {}
    // The notification arrived while the application is off screen, or the user chose a button that leaves it there.
    virtual void handleBackgroundNotification(const DeliveredNotification &, const Completion &done)
    {
        done(UIBackgroundFetchResult::NoData);
    }
    virtual void handleBackgroundFetch(const Completion &done) { done(UIBackgroundFetchResult::NoData); }
};

// What the push asks the application to do, such as "open-screen".
inline QString pushAction(const QVariantMap &payload)
{
    return payload["data"].toMap()["action"].toString();
}
inline QVariantList pushArguments(const QVariantMap &payload)
{
    return payload["data"].toMap()["args"].toList();
}
inline QString pushParameter(const QVariantMap &payload, const QString &name)
{
    return payload["data"].toMap()["params"].toMap()[name].toString();
}
