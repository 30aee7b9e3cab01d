#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Storage/SqliteDatabase.h"

// A database that serves one piece of work after the other. Copies stand for the same one; it closes with the last.
class SqliteQueue
{
public:
    SqliteQueue() = default;
    // Opens the file as its first work.
    SqliteQueue(const QString &path, SqliteDatabase::Access access);

    void async(std::function<void(SqliteDatabase &)> work) const;
    // Waits until the work has run. From within other work on the same database it runs at once.
    void sync(const std::function<void(SqliteDatabase &)> &work) const;

    const DispatchQueue &queue() const { return queue_; }

private:
    DispatchQueue queue_{"SQLite"};
    std::shared_ptr<SqliteDatabase> database_ = std::make_shared<SqliteDatabase>();
};
