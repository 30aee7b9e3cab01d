/*
 * Extracts zip files under limits, and packs entries into a zip in memory, both with minizip.
 * Extraction walks the archive entry by entry, checks the name and type before it touches the
 * disk, and then copies the content in blocks. The byte budget is one counter that the entries
 * share, while the entry count is checked in the loop. Writing goes through a temporary file,
 * whose bytes are returned.
 */
#include "Platform/Archives/ZipArchive.h"

#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QDir>
#include <QTemporaryFile>

#include <minizip/unzip.h>
#include <minizip/zip.h>
#include <sys/stat.h>

// The upper half of an entry's external attributes is its Unix mode.
static constexpr int unixModeShift = 16;

static Error zipError(ZipError code)
{
    return {zipErrorDomain, int(code)};
}

static Error writingError(const QFile &file)
{
    return {fileErrorDomain, int(FileError::CannotWrite), {{"path", file.fileName()}}};
}

static bool isSafeEntry(const QString &name, const unz_file_info64 &info)
{
    // The type is 0 if the archive's maker stored no Unix mode, so such entries pass as files or
    // folders. Only a whole ".." component is refused: "a/../b" fails, "a..b" passes.
    const auto type = (info.external_fa >> unixModeShift) & S_IFMT;
    return (type == 0 || type == S_IFREG || type == S_IFDIR) && !name.isEmpty() && !name.startsWith(u'/')
        && !name.contains(u'\\') && !name.contains(u'\0') && !name.split(u'/').contains(u"..");
}

static Error extractCurrentEntry(unzFile archive, const QString &folder, qint64 &remainingSize, QStringList *files)
{
    unz_file_info64 info{};
    char buffer[1 << 14];
    // A longer name would be cut off in the buffer, so it counts as corrupt instead of being
    // extracted under a shortened name.
    if (unzGetCurrentFileInfo64(archive, &info, buffer, sizeof buffer, nullptr, 0, nullptr, 0) != UNZ_OK
        || info.size_filename >= sizeof buffer)
        return zipError(ZipError::Corrupt);
    const QString name = QString::fromUtf8(buffer, qsizetype(info.size_filename));
    if (!isSafeEntry(name, info))
        return zipError(ZipError::UnsafeEntry);

    QFile file(folder + u'/' + name);
    if (!AppFolders::make(QFileInfo(file).path()))
        return writingError(file);
    // The trailing slash made path() above return the folder itself, so it exists by now. Folders
    // are not added to `files`.
    if (name.endsWith(u'/'))
        return {};
    if (!file.open(QIODevice::WriteOnly))
        return writingError(file);
    if (unzOpenCurrentFile(archive) != UNZ_OK)
        return zipError(ZipError::Corrupt);
    while (const int count = unzReadCurrentFile(archive, buffer, sizeof buffer)) {
        if (count < 0)
            return zipError(ZipError::Corrupt);
        // Counts the bytes that really come out, before they are written. With 20000 left, a full
        // block of 16384 leaves 3616, and another full block fails.
        remainingSize -= count;
        if (remainingSize < 0)
            return zipError(ZipError::TooLarge);
        if (file.write(buffer, count) != count)
            return writingError(file);
    }
    // Closing verifies the checksum, but only of an entry that was read to its stated end.
    if (unzCloseCurrentFile(archive) != UNZ_OK || quint64(file.pos()) != info.uncompressed_size)
        return zipError(ZipError::Corrupt);
    // QFile buffers its writes, so a full disk may show only here.
    if (!file.flush())
        return writingError(file);
    if (files)
        *files += name;
    return {};
}

Error unzipFile(const QString &zipFile, const QString &folder, const UnzipLimits &limits, QStringList *files)
{
    const std::unique_ptr<void, int (*)(unzFile)> archive(unzOpen64(QFile::encodeName(zipFile).constData()), unzClose);
    if (!archive)
        return zipError(ZipError::Corrupt);
    qint64 remainingSize = limits.totalSize;
    int status = unzGoToFirstFile(archive.get());
    for (int entries = 1; status == UNZ_OK; ++entries, status = unzGoToNextFile(archive.get())) {
        if (entries > limits.entries)
            return zipError(ZipError::TooLarge);
        if (const Error error = extractCurrentEntry(archive.get(), folder, remainingSize, files))
            return error;
    }
    // The loop also stops when minizip fails to move on, which must not pass for the regular end
    // of the list.
    return status == UNZ_END_OF_LIST_OF_FILE ? Error() : zipError(ZipError::Corrupt);
}

QByteArray zipped(const QList<ZipEntry> &entries)
{
    QTemporaryFile file;
    zipFile archive =
        file.open() ? zipOpen64(QFile::encodeName(file.fileName()).constData(), APPEND_STATUS_CREATE) : nullptr;
    if (!archive)
        return {};
    const bool isWritten = std::ranges::all_of(entries, [archive](const ZipEntry &entry) {
        zip_fileinfo info{};
        // A regular file gets mode 0100600, so its attributes are 0x81800000. A link gets 0120600.
        info.external_fa = uLong((entry.isLink ? S_IFLNK : S_IFREG) | S_IRUSR | S_IWUSR) << unixModeShift;
        return zipOpenNewFileInZip(archive, qUtf8Printable(entry.name), &info, nullptr, 0, nullptr, 0, nullptr,
                                   Z_DEFLATED, Z_DEFAULT_COMPRESSION)
            == ZIP_OK
            && zipWriteInFileInZip(archive, entry.content.constData(), unsigned(entry.content.size())) == ZIP_OK
            && zipCloseFileInZip(archive) == ZIP_OK;
    });
    // zipClose comes first in the condition because it must free the handle even if an entry
    // failed. `file` has its own read position, still at the start, so readAll returns the whole
    // archive.
    return zipClose(archive, nullptr) == ZIP_OK && isWritten ? file.readAll() : QByteArray();
}
