#pragma once

#include "Platform/Foundation/Error.h"

// Replaces the file atomically: readers see the old or the new content, and a crash leaves the old one. The file has
// owner-only permissions.
Error replaceFile(const QString &path, const QByteArray &content);

// Reads the whole file. On failure, returns a null array and sets `error`.
QByteArray readFile(const QString &path, Error *error = nullptr);

inline const QString fileErrorDomain = QStringLiteral("FileError");
enum class FileError { NotFound = 1, CannotRead, CannotWrite };
