#pragma once

#include "Platform/Foundation/Error.h"

#include <QVariantMap>

// Checks what was downloaded for a guide, and replaces the earlier version with it. A failure leaves that untouched.
// The functions that install files can block, and are called on guideFilesQueue().

inline const QString RZTravelGuideDownloadTaskErrorDomain = QStringLiteral("RZTravelGuideDownloadTaskErrorDomain");
enum class RZTravelGuideDownloadError {
    FileOperation = 1,
    NoContent,
    UnreadableContent,
    NoImages,
    NoMapTiles,
    NoRoutingData,
};
Error guideDownloadError(RZTravelGuideDownloadError code);

// For the path of a new folder with files that are being downloaded.
QString templateForGuideDownloadFolder();

Error installGuideImages(qint64 ufi, const QString &archive);
Error installGuideMapTiles(qint64 ufi, const QString &file);
Error installGuideRoutingData(qint64 ufi, const QString &archive);
