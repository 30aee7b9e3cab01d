#pragma once

#include "Platform/Foundation/Error.h"

#include <QByteArray>

// Saves files where the user can find them, outside the application's own folders.
class UserFiles
{
public:
    enum class Folder { Documents, Pictures };

    struct Saved
    {
        QString path;
        Error error;
    };

    // The name can be any text; characters that a file name can't have are replaced. Without any others, the file is
    // named after the application. Never overwrites a file. An album is a subfolder.
    static Saved save(Folder folder, const QString &name, const QString &extension, const QByteArray &content,
                      const QString &album = {});
    static QString path(Folder folder);
};
