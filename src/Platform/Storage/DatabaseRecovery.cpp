/*
 * Opens and prepares a database, with a single second attempt on an empty path if the first one
 * finds corruption.
 */
#include "Platform/Storage/DatabaseRecovery.h"

#include "Platform/Storage/DamagedFiles.h"

#include <QFile>

Error openOrReplace(SqliteDatabase &database, const QString &path, const std::function<Error()> &prepare)
{
    const auto open = [&] {
        const Error error = database.open(path, SqliteDatabase::ReadWrite);
        return error ? error : prepare();
    };
    Error error = open();
    if (SqliteDatabase::isCorruption(error)) {
        moveDamagedAside(database, path);
        error = open();
    }
    // A failed prepare() leaves the database open.
    if (error)
        database.close();
    return error;
}

void moveDamagedAside(SqliteDatabase &database, const QString &path)
{
    qWarning("%s is corrupt; creating a new one", qUtf8Printable(path));
    database.close();
    moveDamagedAside(path);
    // Leftover -wal and -shm files belong to the old content and must not be paired with the new
    // database.
    removeDatabaseFiles(path);
}

void removeDatabaseFiles(const QString &path)
{
    for (const char *part : {"", "-wal", "-shm"})
        QFile::remove(path + QLatin1String(part));
}
