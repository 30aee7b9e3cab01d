/*
 * Keeps responses in one storage domain, each under its own name, beside a list of those names
 * with the last stored first. Loading doesn't change that order.
 */
#include "Core/Discovery/SeenContent.h"

#include "Core/Support/Storage/KeyValueStorage.h"

static const QString seenContentDomain = QStringLiteral("DestinationDiscoveryStorageDomain");
static const QString latestNamesKey = QStringLiteral("latest");

void SeenContent::removeAll()
{
    KeyValueStorage::defaultStorage().removeAllObjects(seenContentDomain);
}

QVariantMap SeenContent::load(const QString &name)
{
    return KeyValueStorage::defaultStorage().objectForKey(name, seenContentDomain).toMap();
}

void SeenContent::store(const QVariantMap &content, const QString &name)
{
    constexpr qsizetype most = 40;
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    QStringList latest = storage.objectForKey(latestNamesKey, seenContentDomain).toStringList();
    latest.removeAll(name);
    latest.prepend(name);
    // With 40 names stored, a new one makes 41, so the last name goes and its content with it.
    // Storing a known name again only moves it to the front.
    while (latest.size() > most)
        storage.removeObjectForKey(latest.takeLast(), seenContentDomain);
    storage.storeObject(latest, latestNamesKey, seenContentDomain);
    storage.storeObject(content, name, seenContentDomain);
    storage.synchronizeOnBackground();
}
