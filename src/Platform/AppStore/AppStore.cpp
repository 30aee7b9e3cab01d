/*
 * Keeps one base address for the process, empty until set, and resolves paths against it.
 */
#include "Platform/AppStore/AppStore.h"

#include "Platform/Foundation/Singletons.h"

static QUrl &storeAddress()
{
    return singleton([] { return QUrl(); });
}

void AppStore::setAddress(const QUrl &address)
{
    storeAddress() = address;
}

bool AppStore::isAvailable()
{
    return !storeAddress().isEmpty();
}

QUrl AppStore::url(const QString &path)
{
    // Without a final slash the address loses its last segment: /a with app/id5 gives /app/id5.
    return storeAddress().resolved(QUrl(path));
}
