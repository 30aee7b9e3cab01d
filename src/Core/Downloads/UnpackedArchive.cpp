/*
 * Extracts an archive for as long as an object lives, and offers helpers to check and move files.
 */
#include "Core/Downloads/UnpackedArchive.h"

#include "Platform/Archives/ZipArchive.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

#include <QDir>
#include <QFileInfo>
#include <QJsonDocument>

#include <filesystem>

UnpackedArchive::UnpackedArchive(const QString &archive, qint64 sizeLimit) : folder_(archive + ".unpacked")
{
    // A folder left from an earlier run would mix its files with the new ones.
    QDir(folder_).removeRecursively();
    error_ = unzipFile(archive, folder_, {.totalSize = sizeLimit, .entries = 10'000}, &files_);
    QFile::remove(archive);
}

UnpackedArchive::~UnpackedArchive()
{
    QDir(folder_).removeRecursively();
}

Error moveOver(const QString &from, const QString &to)
{
    std::error_code failure;
    if (AppFolders::make(QFileInfo(to).path()))
        std::filesystem::rename(from.toStdString(), to.toStdString(), failure);
    // If the parent folder can't be made, failure stays empty, and the source that is still there
    // shows that nothing was moved.
    const bool hasMoved = !failure && !QFileInfo::exists(from);
    return hasMoved ? Error() : Error(fileErrorDomain, int(FileError::CannotWrite), {{"path", to}});
}

bool isJSONObject(const QString &file)
{
    // Text that doesn't parse gives a null document, which isn't an object; nor is an array.
    return QJsonDocument::fromJson(readFile(file)).isObject();
}
