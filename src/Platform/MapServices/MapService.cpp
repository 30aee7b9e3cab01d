/*
 * Keeps one service address for the whole process, from which both availability and request URLs
 * are derived.
 */
#include "Platform/MapServices/MapService.h"

#include "Platform/Foundation/Singletons.h"

static QUrl &mapServiceAddress()
{
    return singleton([] { return QUrl(); });
}

void MapService::setAddress(const QUrl &address)
{
    mapServiceAddress() = address;
}

bool MapService::isAvailable()
{
    return !mapServiceAddress().isEmpty();
}

QUrl MapService::url(const QString &path)
{
    // Relative resolution replaces whatever follows the last slash of the address, so a base path
    // has to end in one.
    return mapServiceAddress().resolved(QUrl(path));
}
