#pragma once

#include "Platform/Foundation/DispatchQueue.h"

#include <QString>

// New downloads lie in folders of their own beside the stored files, so that they can be moved there.

// For QTemporaryDir. Creates the parent folder.
QString templateForDownloadFolder(const QString &parent);
// Removes the folders of downloads during which the application ended. Call it before the first download.
void removeAbandonedDownloads(const QString &parent, const DispatchQueue &queue);
