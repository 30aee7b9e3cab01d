#pragma once

#include <QByteArray>
#include <QString>

// Files that only the owner of the device may read: cookies, answers, transfers under way.

// The folder of that name; made when it is missing.
QString privateFolder(const QString &name);
// Replaces the file whole: a reader finds the old content or the new, never half.
bool writePrivateFile(const QString &path, const QByteArray &content);
// Empty when there is no such file.
QByteArray readPrivateFile(const QString &path);
