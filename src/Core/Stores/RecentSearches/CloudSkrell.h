#pragma once

#include <QDateTime>
#include <QVariantMap>

enum class CloudEntity { Searches, BookedHotels, SeenHotels, FavoriteHotels };

// Tells the server what the user who is signed in adds and removes on this device, so that their other devices hear of
// it. Of those who aren't signed in, nothing is told. From any thread.
class CloudSkrell
{
public:
    static void sendData(const QVariantMap &data, CloudEntity entity, const QDateTime &timestamp = {});
    static void removeData(const QVariantMap &data, CloudEntity entity, const QDateTime &timestamp = {});
};
