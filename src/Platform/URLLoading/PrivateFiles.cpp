/*
 * Creates folders and files with access for the owner only, and replaces files atomically.
 */
#include "Platform/URLLoading/PrivateFiles.h"

#include <QDir>
#include <QSaveFile>
#include <QStandardPaths>

QString privateFolder(const QString &name)
{
    const QString path = QStandardPaths::writableLocation(QStandardPaths::GenericDataLocation)
        + "/resvana/URLLoading/" + name;
    QDir().mkpath(path);
    // Execute permission is what lets the owner enter the folder.
    QFile::setPermissions(path, QFile::ReadOwner | QFile::WriteOwner | QFile::ExeOwner);
    return path;
}

bool writePrivateFile(const QString &path, const QByteArray &content)
{
    // The content goes to a temporary file that commit() renames. If any step fails, commit() is
    // not reached or fails, and the old file stays.
    QSaveFile file(path);
    return file.open(QFile::WriteOnly) && file.setPermissions(QFile::ReadOwner | QFile::WriteOwner)
        && file.write(content) == content.size() && file.commit();
}

QByteArray readPrivateFile(const QString &path)
{
    QFile file(path);
    return file.open(QFile::ReadOnly) ? file.readAll() : QByteArray();
}
