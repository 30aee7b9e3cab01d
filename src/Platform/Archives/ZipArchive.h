#pragma once

#include "Platform/Foundation/Error.h"

#include <QStringList>

inline const QString zipErrorDomain = QStringLiteral("ZipError");
enum class ZipError { Corrupt = 1, UnsafeEntry, TooLarge };

struct UnzipLimits
{
    qint64 totalSize;   // in bytes, after decompression
    int entries = 1000; // files and folders
};

// Extracts an untrusted archive. It fails at an absolute path, "..", a link or a wrong checksum, and when a limit is
// reached, whatever sizes the archive states. A full disk is a FileError, as for other files. Earlier entries stay
// after a failure, so extract into a new folder and rename it afterwards. `files` receives the paths of the extracted
// files, relative to the folder.
Error unzipFile(const QString &zipFile, const QString &folder, const UnzipLimits &limits, QStringList *files = nullptr);

struct ZipEntry
{
    QString name;
    QByteArray content;
    bool isLink = false; // the content is its target
};

// Null on failure. Names are written as they are.
QByteArray zipped(const QList<ZipEntry> &entries);
