#pragma once

#include "Platform/Foundation/Error.h"

#include <QVariantMap>

// Checks what was downloaded for a guide, and replaces the earlier version with it. A failure leaves that untouched.
// These functions can block, so they are called on a background queue.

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

// The folder for files that are being downloaded. Null if it can't be created.
QString guideDownloadFolder(qint64 ufi);

Error installGuideImages(qint64 ufi, const QString &archive);
Error installGuideMapTiles(qint64 ufi, const QString &file);
Error installGuideRoutingData(qint64 ufi, const QString &archive);
