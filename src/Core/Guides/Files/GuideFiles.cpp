/*
 * Builds the paths of a guide's files from the city's UFI. Photos lie in a folder for each city,
 * while the tiles and graphs of all cities share one folder and differ by file name. The queue for
 * changing these files is created once and shared by its callers.
 */
#include "Core/Guides/Files/GuideFiles.h"

#include "Platform/Storage/AppFolders.h"

#include <QCryptographicHash>
#include <QDir>

DispatchQueue guideFilesQueue()
{
    return singleton([] { return DispatchQueue("GuideFiles"); });
}

QString offlineGuidesFolder()
{
    return AppFolders::documents() + "/OfflineGuides";
}

QString offlineFolderForUFI(qint64 ufi)
{
    return offlineGuidesFolder() + '/' + QString::number(ufi);
}

QString offlinePhotosFolderForUFI(qint64 ufi)
{
    return offlineFolderForUFI(ufi) + "/Photos";
}

QString offlinePhotoPath(qint64 ufi, const QString &relativeStaticPath)
{
    // Addresses aren't paths: the photo of a reserved property, for example.
    if (relativeStaticPath.contains("://"))
        return offlinePhotosFolderForUFI(ufi) + '/'
            + QCryptographicHash::hash(relativeStaticPath.toUtf8(), QCryptographicHash::Sha256).toHex();
    // The leading slash lets cleanPath() resolve the path from a root: "a/../b.jpg" becomes
    // "/b.jpg". A path that still leads above the root gives an empty result.
    const QString path = QDir::cleanPath('/' + relativeStaticPath);
    const bool isInFolder = path != u"/" && !path.startsWith(u"/..");
    return isInFolder ? offlinePhotosFolderForUFI(ufi) + path : QString();
}

static QString mapsFolder()
{
    return AppFolders::documents() + "/maps/";
}

QString downloadedMapPathForCity(qint64 ufi)
{
    return mapsFolder() + QString::number(ufi) + ".mbtiles";
}

QString downloadedGraphPathForCity(qint64 ufi)
{
    return mapsFolder() + QString::number(ufi) + ".json";
}
