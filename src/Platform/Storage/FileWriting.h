#pragma once

#include "Platform/Foundation/Error.h"

// Puts the content in place of the file, whole: whoever reads it sees the old or the new one, and a process or machine
// that stops in between leaves the old one. Only its owner can read the file.
Error replaceFile(const QString &path, const QByteArray &content);

// All of a file's bytes; null, with the reason, when they can't be read.
QByteArray readFile(const QString &path, Error *error = nullptr);

inline const QString fileErrorDomain = QStringLiteral("FileError");
enum class FileError { NotFound = 1, CannotRead, CannotWrite };
