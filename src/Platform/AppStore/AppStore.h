#pragma once

#include <QUrl>

// The address of the system's application store. Without one, nothing can be rated or installed.
class AppStore
{
public:
    // Call on the main thread before the first request.
    static void setAddress(const QUrl &address);
    static bool isAvailable();
    static QUrl url(const QString &path);
};
