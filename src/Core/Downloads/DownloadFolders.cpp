/*
 * Names the temporary folders of downloads and clears leftovers; the pattern in
 * removeAbandonedDownloads must keep matching the name made here.
 */
#include "Core/Downloads/DownloadFolders.h"

#include "Platform/Storage/AppFolders.h"

#include <QDir>

QString templateForDownloadFolder(const QString &parent)
{
    // QTemporaryDir doesn't create missing parents.
    AppFolders::make(parent);
    return parent + "/downloading-XXXXXX";
}

void removeAbandonedDownloads(const QString &parent, const DispatchQueue &queue)
{
    // Listed at once, because a new download adds a folder.
    const QDir stored(parent);
    for (const QString &name : stored.entryList({"downloading*"}, QDir::Dirs))
        queue.async([folder = stored.filePath(name)] { QDir(folder).removeRecursively(); });
}
