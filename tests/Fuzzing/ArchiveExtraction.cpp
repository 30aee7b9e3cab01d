/*
 * Unpacks arbitrary data into a temporary folder, then walks everything that appeared there,
 * judging by the files on disk instead of the result of unzipFile() alone.
 */
#include "Fuzzing/Readers.h"

#include "Platform/Archives/ZipArchive.h"

#include <QDirIterator>
#include <QTemporaryDir>

bool canExtractSafely(const QByteArray &archive)
{
    constexpr UnzipLimits limits{.totalSize = 100'000, .entries = 20};
    const QTemporaryDir folder;
    // Three levels deep, so an entry that climbs up to three folders still lands where the walk
    // below finds it.
    const QString target = folder.filePath("a/b/target");
    // Without waiting for the disk, unlike replaceFile().
    if (QFile file(folder.filePath("archive")); !file.open(QIODevice::WriteOnly) || file.write(archive) < 0)
        return false;
    QStringList listed;
    const bool isComplete = !unzipFile(folder.filePath("archive"), target, limits, &listed);

    qint64 size = 0;
    for (QDirIterator files(folder.path(), QDir::AllEntries | QDir::Hidden | QDir::System | QDir::NoDotAndDotDot,
                            QDirIterator::Subdirectories);
         files.hasNext();) {
        const QFileInfo file = files.nextFileInfo();
        if (file.isSymLink())
            return false;
        if (file.isDir() || file.filePath() == folder.filePath("archive"))
            continue;
        // The slash keeps a sibling such as "target2" from passing as the target.
        if (!file.filePath().startsWith(target + u'/'))
            return false;
        size += file.size();
    }
    // The size limit also holds for a failed extraction, but listed files must exist just after a
    // complete one.
    return size <= limits.totalSize && (!isComplete || std::ranges::all_of(listed, [&](const QString &file) {
               return QFile::exists(target + u'/' + file);
           }));
}
