/*
 * Copies the photos of stored guides from the image cache to each city's offline folder. It reads
 * the stored records directly, builds a GuideContent from each to collect its photo paths, and
 * writes the cached data under the names that offlinePhotoPath gives. The results of the single
 * guides are merged into one.
 */
#include "Core/Guides/Content/FormerGuidePhotos.h"

#include "Core/Guides/Content/GuideContent.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/Files/GuideStorageKeys.h"
#include "Core/Images/ImageLoading.h"
#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QFileInfo>

static QStringList allPhotosPathsFromGuide(const GuideContent &guide)
{
    QStringList paths = guide.overview.photoPaths;
    for (const auto &district : guide.districts)
        paths += district->photoPaths;
    for (const auto &secret : guide.citySecrets)
        paths += secret->contributorPhotoPath;
    for (const auto &landmark : guide.landmarks)
        paths += landmark->photoPaths;
    // Places without a photo contribute empty paths, which would otherwise count as photos missing
    // from the cache.
    paths.removeAll(QString());
    return paths;
}

// Whether the cache had every photo.
static bool movePhotosToDocuments(qint64 ufi, const QStringList &paths)
{
    bool hasAll = true;
    for (const QString &path : paths) {
        const QByteArray photo = cachedImageData(ServerURLFunctions::staticAssetURL(path));
        const QString file = offlinePhotoPath(ufi, path);
        AppFolders::make(QFileInfo(file).path());
        // The empty check comes first, so a photo that isn't cached doesn't produce an empty file.
        // A failed write counts as missing too, and the loop goes on to save the remaining photos.
        if (photo.isEmpty() || replaceFile(file, photo))
            hasAll = false;
    }
    return hasAll;
}

RZMigrationAssistant::PhotosMoved FormerGuidePhotos::moveGuidesPhotosToDocuments()
{
    using Moved = RZMigrationAssistant::PhotosMoved;
    Moved result = Moved::NothingToMove;
    const QVariantMap records =
        KeyValueStorage::defaultStorage().objectForKey(guideContentKey, KeyValueStorageCityGuideDomain).toMap();
    for (const auto &[key, record] : records.asKeyValueRange()) {
        const qint64 ufi = key.toLongLong();
        // An existing folder marks the city as done, so its files aren't overwritten with cached
        // ones.
        if (QFileInfo::exists(offlinePhotosFolderForUFI(ufi)))
            continue;
        const bool hasAll = movePhotosToDocuments(ufi, allPhotosPathsFromGuide(GuideContent(ufi, record.toMap())));
        // One incomplete guide decides the result: complete, incomplete, complete gives
        // MissingPhotos, because Successful can replace only NothingToMove.
        if (!hasAll)
            result = Moved::MissingPhotos;
        else if (result == Moved::NothingToMove)
            result = Moved::Successful;
    }
    return result;
}
