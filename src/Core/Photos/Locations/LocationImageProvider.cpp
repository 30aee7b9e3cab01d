/*
 * Hands out one shared loader for each location being looked up, and keeps a small persistent map
 * of the picture paths found. A loader reads its path from here, stores a newly chosen one,
 * forgets one that failed to load, and has itself removed when it finishes. The end of the account
 * session empties the map, in storage too.
 */
#include "Core/Photos/Locations/LocationImageProvider.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Photos/Locations/RZLocationImageURLLoader.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Foundation/Singletons.h"

static const QString locationPathsKey = QStringLiteral("locationURLCache");
static constexpr qsizetype mostLocationPaths = 20;

LocationImageProvider &LocationImageProvider::instance()
{
    return singleton([] { return LocationImageProvider(); });
}

LocationImageProvider::LocationImageProvider()
    : paths_(KeyValueStorage::defaultStorage().objectForKey(locationPathsKey, KeyValueStorageUserDomain).toMap()),
      sessionEnd_(AccountSession::onEnd([this](auto) {
          paths_.clear();
          savePaths();
      }))
{
}

RequestHandle LocationImageProvider::imageForLocation(const Location &location, RZLocationImageCall::Callback callback)
{
    const UfiWithType place = location.ufiWithType();
    auto &loader = loaders_[keyForLocation(place)];
    // The subscript has just added an empty slot if there was no lookup for this key.
    if (!loader)
        loader = std::make_shared<RZLocationImageURLLoader>(place, *this);
    // A loader that finishes at once erases its own map entry during this call, so the reference
    // must not be used afterwards.
    return loader->getImage(std::move(callback));
}

void LocationImageProvider::storePath(const QString &path, const UfiWithType &place)
{
    const QString key = keyForLocation(place);
    // A known path is kept; to replace it, call forgetPath() first.
    if (paths_.contains(key))
        return;
    // The map is sorted by key, so a 21st location pushes out the entry with the lowest key, not
    // the oldest one.
    if (paths_.size() >= mostLocationPaths)
        paths_.erase(paths_.begin());
    paths_.insert(key, path);
    savePaths();
}

void LocationImageProvider::forgetPath(const UfiWithType &place)
{
    if (paths_.remove(keyForLocation(place)))
        savePaths();
}

QString LocationImageProvider::keyForLocation(const UfiWithType &place)
{
    // The type is part of the key, so one number used with two types gives two entries.
    return QStringLiteral("%1:%2").arg(place.ufi).arg(place.typeString());
}

void LocationImageProvider::savePaths()
{
    KeyValueStorage::defaultStorage().storeObject(paths_, locationPathsKey, KeyValueStorageUserDomain);
    pendingWrite_ = DispatchQueue::main().after(1, [] { KeyValueStorage::defaultStorage().synchronizeOnBackground(); });
}
