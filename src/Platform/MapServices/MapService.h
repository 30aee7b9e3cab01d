#pragma once

#include <QUrl>

// The address of the system's service for map tiles and directions. Without one, maps show only the built-in land and
// directions fail.
class MapService
{
public:
    // Call on the main thread before the first request.
    static void setAddress(const QUrl &address);
    static bool isAvailable();
    static QUrl url(const QString &path);
};
