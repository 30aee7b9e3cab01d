#pragma once

#include <QDateTime>
#include <QVariantMap>

enum class CloudEntity { Searches, BookedHotels, SeenHotels, FavoriteHotels };

// Reports the signed-in user's additions and deletions to the server, to sync their other devices. Does nothing while
// signed out. Thread-safe.
class CloudSkrell
{
public:
    static void sendData(const QVariantMap &data, CloudEntity entity, const QDateTime &timestamp = {});
    static void removeData(const QVariantMap &data, CloudEntity entity, const QDateTime &timestamp = {});
};
