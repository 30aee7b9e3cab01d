#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QString>

// Where downloaded guides lie in the documents folder. A city is identified by its UFI. Nothing here creates a folder.

// All changes to a guide's files run here, because a new download can start before a cancelled one has stored its own.
DispatchQueue guideFilesQueue();

QString offlineGuidesFolder();
QString offlineFolderForUFI(qint64 ufi);
QString offlinePhotosFolderForUFI(qint64 ufi);
// The file of a photo with this path or address on the server. Empty for an empty path.
QString offlinePhotoPath(qint64 ufi, const QString &relativeStaticPath);

// The tiles and the routing graph of a city's offline map. The folder isn't backed up.
QString downloadedMapPathForCity(qint64 ufi);
QString downloadedGraphPathForCity(qint64 ufi);
