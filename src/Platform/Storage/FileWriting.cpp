#include "Platform/Storage/FileWriting.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/UnwrittenData.h"

#include <QFileInfo>
#include <QSaveFile>

#include <fcntl.h>
#include <unistd.h>

static Error failure(FileError code, const QFileDevice &file)
{
    return Error(fileErrorDomain, int(code), {{"path", file.fileName()}, {"message", file.errorString()}});
}

// A rename is durable only after the directory has been synced too.
static void flushFolder(const QString &folder)
{
    const int descriptor = ::open(QFile::encodeName(folder).constData(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (descriptor < 0)
        return;
    ::fsync(descriptor);
    ::close(descriptor);
}

// Whether the folder was deleted, as opposed to one that can't be created.
static bool canBeCreated(const QString &folder)
{
    QFileInfo above(folder);
    while (!above.exists() && !above.isRoot())
        above.setFile(above.path());
    return above.isDir() && above.isWritable();
}

Error replaceFile(const QString &path, const QByteArray &content)
{
    QSaveFile file(path);
    // commit() ignores it when the last buffered bytes can't be written.
    if (!file.open(QIODevice::WriteOnly) || !file.setPermissions(QFile::ReadOwner | QFile::WriteOwner)
        || file.write(content) != content.size() || !file.flush() || !file.commit()) {
        // A deleted folder needs no data.
        if (const QString folder = QFileInfo(path).path(); QFileInfo::exists(folder) || !canBeCreated(folder))
            NotificationCenter::post(DataNotWrittenNotification);
        return failure(FileError::CannotWrite, file);
    }
    flushFolder(QFileInfo(path).path());
    return {};
}

QByteArray readFile(const QString &path, Error *error)
{
    QFile file(path);
    QByteArray content;
    if (file.open(QIODevice::ReadOnly))
        content = file.readAll();
    if (file.error() != QFile::NoError) {
        if (error)
            *error = failure(file.exists() ? FileError::CannotRead : FileError::NotFound, file);
        return {};
    }
    return content.isNull() ? QByteArray("") : content;
}
