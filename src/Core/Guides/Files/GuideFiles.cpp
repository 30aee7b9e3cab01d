#include "Core/Guides/Files/GuideFiles.h"

#include "Platform/Storage/AppFolders.h"

#include <QCryptographicHash>
#include <QDir>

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
    const QString path = QDir::cleanPath('/' + relativeStaticPath); // can't lead out of the folder
    if (relativeStaticPath.isEmpty() || path == u"/")
        return {};
    // Addresses aren't paths: the photo of a reserved property, for example.
    if (relativeStaticPath.contains("://"))
        return offlinePhotosFolderForUFI(ufi) + '/'
            + QCryptographicHash::hash(relativeStaticPath.toUtf8(), QCryptographicHash::Sha256).toHex();
    return offlinePhotosFolderForUFI(ufi) + path;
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
