#pragma once

#include "Platform/Views/UIApplication.h"

#include <QVariantMap>

#include <optional>
#include <vector>

// A button of a notification.
struct UIUserNotificationAction
{
    QString identifier;
    QString title;
    bool opensApplication = false; // otherwise the application handles it in the background
    bool takesText = false;        // a reply that is typed into the notification
};

// The buttons of a kind of notification. A push names its category.
struct UIUserNotificationCategory
{
    QString identifier;
    std::vector<UIUserNotificationAction> actions;
};

// What the user allows notifications to do.
struct UIUserNotificationTypes
{
    bool badge = false;
    bool sound = false;
    bool alert = false;
};

// A notification that the application shows itself.
struct UILocalNotification
{
    QString identifier; // a later one with the same identifier replaces it
    QString title;
    QString body;
    QString category = {};
    int badgeNumber = 0;
    QVariantMap userInfo = {};
};

// A notification that has arrived, or that the user has responded to.
struct DeliveredNotification
{
    QVariantMap payload;                           // of a push
    std::optional<UILocalNotification> local = {}; // set instead of a payload
    // Inactive if the user opened the application from the notification.
    UIApplicationState state = UIApplicationState::Active;
    QString action = {}; // empty unless the user chose a button
    QString typedText = {};
};
