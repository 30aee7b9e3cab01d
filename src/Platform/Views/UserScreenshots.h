#pragma once

#include <QString>

// Posted when the user presses the Print key, if the desktop passes it on.
inline const QString UIApplicationUserDidTakeScreenshotNotification =
    QStringLiteral("UIApplicationUserDidTakeScreenshotNotification");
