#include "Core/Guides/Download/GuideInstallation.h"

#include "Core/GuideTiles/RZSqliteTileSourceOverlay.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Platform/Archives/ZipArchive.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QDir>
#include <QFileInfo>
#include <QJsonDocument>

#include <filesystem>

namespace {

constexpr qint64 megabyte = 1024 * 1024;

// Replaces an existing file. Both lie on the same disk.
Error moveOver(const QString &from, const QString &to)
{
    const QString folder = QFileInfo(to).path();
    std::error_code failure;
    if (AppFolders::make(folder))
        std::filesystem::rename(from.toStdString(), to.toStdString(), failure);
    return QFileInfo::exists(from) || failure ? guideDownloadError(RZTravelGuideDownloadError::FileOperation) : Error();
}

// Extracts into a new folder beside the archive, and removes the archive.
Error unpack(const QString &archive, qint64 limit, QString &folder, QStringList &files)
{
    folder = archive + ".unpacked";
    QDir(folder).removeRecursively();
    Error error = unzipFile(archive, folder, {.totalSize = limit, .entries = 10'000}, &files);
    QFile::remove(archive);
    return error;
}

} // namespace

Error guideDownloadError(RZTravelGuideDownloadError code)
{
    return Error(RZTravelGuideDownloadTaskErrorDomain, int(code));
}

QString guideDownloadFolder(qint64 ufi)
{
    const QString folder = offlineGuidesFolder() + "/downloading/" + QString::number(ufi);
    if (!AppFolders::make(folder))
        return {};
    // Guides can be downloaded again.
    AppFolders::excludeFromBackup(offlineGuidesFolder());
    return folder;
}

Error installGuideImages(qint64 ufi, const QString &archive)
{
    QString unpacked;
    QStringList files;
    Error error = unpack(archive, 500 * megabyte, unpacked, files);
    if (!error && files.isEmpty())
        error = guideDownloadError(RZTravelGuideDownloadError::NoImages);
    if (!error) {
        const QString photos = offlinePhotosFolderForUFI(ufi);
        QDir(photos).removeRecursively();
        error = moveOver(unpacked, photos);
    }
    QDir(unpacked).removeRecursively();
    return error;
}

Error installGuideMapTiles(qint64 ufi, const QString &file)
{
    if (RZSqliteTileSourceOverlay::open(file))
        return moveOver(file, downloadedMapPathForCity(ufi));
    QFile::remove(file);
    return guideDownloadError(RZTravelGuideDownloadError::NoMapTiles);
}

Error installGuideRoutingData(qint64 ufi, const QString &archive)
{
    QString unpacked;
    QStringList files;
    Error error = unpack(archive, 200 * megabyte, unpacked, files);
    const QString graph = unpacked + '/' + files.value(0);
    if (!error && (files.isEmpty() || !QJsonDocument::fromJson(readFile(graph)).isObject()))
        error = guideDownloadError(RZTravelGuideDownloadError::NoRoutingData);
    if (!error)
        error = moveOver(graph, downloadedGraphPathForCity(ufi));
    QDir(unpacked).removeRecursively();
    return error;
}
