/*
 * Gives each lifecycle notification a string equal to its constant's name; as inline variables
 * they are single objects in the whole program, and QStringLiteral stores the text at compile
 * time, so copying one allocates nothing.
 */
#pragma once

#include <QString>

// Application lifecycle notifications, for code that doesn't depend on the UI.
inline const QString UIApplicationDidBecomeActiveNotification =
    QStringLiteral("UIApplicationDidBecomeActiveNotification");
inline const QString UIApplicationWillResignActiveNotification =
    QStringLiteral("UIApplicationWillResignActiveNotification");
inline const QString UIApplicationDidEnterBackgroundNotification =
    QStringLiteral("UIApplicationDidEnterBackgroundNotification");
inline const QString UIApplicationWillEnterForegroundNotification =
    QStringLiteral("UIApplicationWillEnterForegroundNotification");
inline const QString UIApplicationWillTerminateNotification = QStringLiteral("UIApplicationWillTerminateNotification");
inline const QString UIApplicationDidReceiveMemoryWarningNotification =
    QStringLiteral("UIApplicationDidReceiveMemoryWarningNotification");
