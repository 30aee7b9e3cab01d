/*
 * Checks the downloaded files of a guide and moves them to the places from which the application
 * reads them. Each install function validates its file first, so a broken download is refused
 * before the installed data is touched. Success is an empty Error, and problems found here use the
 * codes of the guide download's own domain.
 */
#include "Core/Guides/Download/GuideInstallation.h"

#include "Core/Downloads/DownloadFolders.h"
#include "Core/Downloads/UnpackedArchive.h"
#include "Core/GuideTiles/RZSqliteTileSourceOverlay.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Platform/Storage/AppFolders.h"

#include <QDir>
#include <QFileInfo>

static constexpr qint64 megabyte = 1024 * 1024;

static Error install(const QString &from, const QString &to)
{
    // moveOver's own error is replaced by FileOperation, so callers see a single code for any
    // failed move.
    return moveOver(from, to) ? guideDownloadError(RZTravelGuideDownloadError::FileOperation) : Error();
}

Error guideDownloadError(RZTravelGuideDownloadError code)
{
    return Error(RZTravelGuideDownloadTaskErrorDomain, int(code));
}

QString templateForGuideDownloadFolder()
{
    const QString path = templateForDownloadFolder(offlineGuidesFolder());
    // Guides can be downloaded again.
    AppFolders::excludeFromBackup(offlineGuidesFolder());
    return path;
}

Error installGuideImages(qint64 ufi, const QString &archive)
{
    const UnpackedArchive images(archive, 500 * megabyte);
    if (images.error())
        return images.error();
    if (images.files().isEmpty())
        return guideDownloadError(RZTravelGuideDownloadError::NoImages);
    const QString photos = offlinePhotosFolderForUFI(ufi), earlier = archive + ".earlier";
    // The old photos are set aside rather than deleted, so they can be put back if the move fails.
    // For a first download there is nothing to rename, and the failed rename has no effect.
    QDir().rename(photos, earlier);
    const Error failure = install(images.folder(), photos);
    if (failure)
        QDir().rename(earlier, photos);
    QDir(earlier).removeRecursively();
    return failure;
}

Error installGuideMapTiles(qint64 ufi, const QString &file)
{
    // Opening the file as a tile source is the test of its content. A file that fails is deleted,
    // and the installed map stays.
    if (!RZSqliteTileSourceOverlay::open(file)) {
        QFile::remove(file);
        return guideDownloadError(RZTravelGuideDownloadError::NoMapTiles);
    }
    const QString map = downloadedMapPathForCity(ufi);
    const Error failure = install(file, map);
    AppFolders::excludeFromBackup(QFileInfo(map).path());
    return failure;
}

Error installGuideRoutingData(qint64 ufi, const QString &archive)
{
    const UnpackedArchive routing(archive, 200 * megabyte);
    if (routing.error())
        return routing.error();
    // The last unpacked file is taken as the graph: with three files, index 2. For an empty
    // archive the index is -1, for which value() gives an empty string, and the next check returns
    // before it is used.
    const QString graph = routing.folder() + '/' + routing.files().value(routing.files().size() - 1);
    if (routing.files().isEmpty() || !isJSONObject(graph))
        return guideDownloadError(RZTravelGuideDownloadError::NoRoutingData);
    return install(graph, downloadedGraphPathForCity(ufi));
}
