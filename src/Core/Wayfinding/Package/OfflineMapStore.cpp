/*
 * Names, checks, installs and removes the stored files of each property, and keeps the list of
 * reservations whose map was declined. The file name carries the hotel ID: hotel 123 has
 * 123.mbtiles and 123.json in one directory, and removeAllExcept() reads the ID back from the
 * name. Files are checked before they are moved into place, so the hasSaved functions just test
 * that a file exists.
 */
#include "Core/Wayfinding/Package/OfflineMapStore.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Downloads/UnpackedArchive.h"
#include "Core/GuideTiles/MBTilesOverlay.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Storage/AppFolders.h"

#include <QDir>

static const QString mutedKey = QStringLiteral("offline_map_muted_resvanas");

QString OfflineMapStore::getSavePathMainDirectory()
{
    return AppFolders::caches() + "/OFFLINE_MAPS_CACHING";
}

QString OfflineMapStore::getSavePathForHotelId(int hotelID)
{
    return QStringLiteral("%1/%2.mbtiles").arg(getSavePathMainDirectory()).arg(hotelID);
}

QString OfflineMapStore::getJSONSavePathForHotelId(int hotelID)
{
    return QStringLiteral("%1/%2.json").arg(getSavePathMainDirectory()).arg(hotelID);
}

bool OfflineMapStore::hasSavedMapForHotelId(int hotelID)
{
    return QFile::exists(getSavePathForHotelId(hotelID));
}

bool OfflineMapStore::hasSavedJSONForHotelId(int hotelID)
{
    return QFile::exists(getJSONSavePathForHotelId(hotelID));
}

void OfflineMapStore::removeSavedMapForHotelId(int hotelID)
{
    QFile::remove(getSavePathForHotelId(hotelID));
}

void OfflineMapStore::removeSavedJSONForHotelId(int hotelID)
{
    QFile::remove(getJSONSavePathForHotelId(hotelID));
}

void OfflineMapStore::removeAllExcept(const std::set<int> &hotelIDs)
{
    // Takes plain files with the two endings, so the temporary folders of running downloads are
    // left alone.
    for (const QFileInfo &file : QDir(getSavePathMainDirectory()).entryInfoList({"*.mbtiles", "*.json"}, QDir::Files)) {
        // A name that isn't a number gives 0, so the file is removed unless the set contains 0.
        if (!hotelIDs.contains(file.baseName().toInt()))
            QFile::remove(file.filePath());
    }
}

std::shared_ptr<MBTilesOverlay> OfflineMapStore::openMap(const QString &file)
{
    const auto map = MBTilesOverlay::open(file);
    // Opening isn't enough: the map must also have a level above 0 and an area that isn't null.
    const bool isComplete = map && map->maximumLevel() > 0 && !MKMapRectIsNull(map->area());
    return isComplete ? map : nullptr;
}

Error OfflineMapStore::installMap(int hotelID, const QString &file)
{
    return openMap(file) ? moveOver(file, getSavePathForHotelId(hotelID)) : Error(errorDomain, NotAMap);
}

Error OfflineMapStore::installJSON(int hotelID, const QString &archive)
{
    constexpr qint64 sizeLimit = 100 * 1024 * 1024;
    // Must stay in scope until the move below, since the graph is taken from its folder. For hotel
    // 123 that is 123.json; an archive without it ends with NoRoutingGraph.
    const UnpackedArchive unpacked(archive, sizeLimit);
    if (unpacked.error())
        return unpacked.error();
    // The archive's other files are ignored.
    const QString graph = QStringLiteral("%1/%2.json").arg(unpacked.folder()).arg(hotelID);
    return isJSONObject(graph) ? moveOver(graph, getJSONSavePathForHotelId(hotelID))
                               : Error(errorDomain, NoRoutingGraph);
}

static QStringList mutedResvanas()
{
    return KeyValueStorage::defaultStorage().objectForKey(mutedKey, KeyValueStorageReservationsDomain).toStringList();
}

bool OfflineMapStore::isOfflineMapMutedForResvana(const RZCompletedResvana &resvana)
{
    return mutedResvanas().contains(resvana.resvana_id);
}

void OfflineMapStore::muteOfflineMapForResvana(const RZCompletedResvana &resvana)
{
    // Keeps an ID from being added twice.
    if (isOfflineMapMutedForResvana(resvana))
        return;
    KeyValueStorage &storage = KeyValueStorage::defaultStorage();
    storage.storeObject(mutedResvanas() << resvana.resvana_id, mutedKey, KeyValueStorageReservationsDomain);
    storage.synchronizeOnBackground();
}
