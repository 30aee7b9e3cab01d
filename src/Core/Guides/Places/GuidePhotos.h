#pragma once

#include <QStringList>
#include <QUrl>
#include <QVariantMap>

enum class GuidePhotoSize { FullWidth, Thumbnail };

// The best photos of a set for this device, the main one first. A set has lists of photos by their size:
// {"img_1080x540": [{"uri": "images/…", "main": 1, "id": 7}, …], …}. The paths are relative to the host for static
// content, and to the guide's folder of photos.
QStringList getImagesForJSONHash(const QVariantMap &photoSet, GuidePhotoSize size);

// The downloaded file, or else the address on the server. Empty for an empty path.
QUrl guidePhotoURL(qint64 ufi, const QString &path);
