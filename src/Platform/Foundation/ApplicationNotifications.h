#pragma once

#include <QString>

// What happens to the application as a whole, for those who don't know its screens.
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
