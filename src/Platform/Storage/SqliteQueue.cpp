/*
 * Hands work to a serial queue together with the shared connection, so that tasks use it one after
 * another.
 */
#include "Platform/Storage/SqliteQueue.h"

SqliteQueue::SqliteQueue(const QString &path, SqliteDatabase::Access access)
{
    async([path, access](SqliteDatabase &database) {
        if (const Error error = database.open(path, access))
            qWarning("%s could not be opened: %s", qUtf8Printable(path), qUtf8Printable(error.message()));
    });
}

void SqliteQueue::async(std::function<void(SqliteDatabase &)> work) const
{
    // The task holds its own reference, so the connection stays open until queued work has run.
    queue_.async([database = database_, work = std::move(work)] { work(*database); });
}

void SqliteQueue::sync(const std::function<void(SqliteDatabase &)> &work) const
{
    // Waiting here for the queue's own current task would never end.
    if (queue_.isCurrent())
        return work(*database_);
    std::ignore = queue_.sync([&] { work(*database_); });
}
