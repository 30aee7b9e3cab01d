#pragma once

#include "Platform/Foundation/Error.h"

#include <QStringList>

// A downloaded archive, extracted into a new folder beside it. The archive is removed at once, and the folder with this
// object. Blocks, so use it on a background queue.
class UnpackedArchive
{
public:
    // The limit is the total size of the files, in bytes.
    UnpackedArchive(const QString &archive, qint64 sizeLimit);
    UnpackedArchive(const UnpackedArchive &) = delete;
    UnpackedArchive &operator=(const UnpackedArchive &) = delete;
    ~UnpackedArchive();

    const Error &error() const { return error_; }
    const QString &folder() const { return folder_; }
    // Relative to the folder.
    const QStringList &files() const { return files_; }

private:
    const QString folder_;
    QStringList files_;
    Error error_;
};

// Moves a file or folder, and replaces a file that exists there. Both lie on the same disk.
Error moveOver(const QString &from, const QString &to);
bool isJSONObject(const QString &file);
