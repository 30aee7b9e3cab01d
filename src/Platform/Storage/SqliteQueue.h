#pragma once

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Storage/SqliteDatabase.h"

// A database accessed on a serial queue. Copies share the connection, which closes with the last copy.
class SqliteQueue
{
public:
    SqliteQueue() = default;
    // Opens the file asynchronously, as the queue's first task.
    SqliteQueue(const QString &path, SqliteDatabase::Access access);

    void async(std::function<void(SqliteDatabase &)> work) const;
    // Blocks until the work has run. Nested calls on the same database run immediately.
    void sync(const std::function<void(SqliteDatabase &)> &work) const;

    const DispatchQueue &queue() const { return queue_; }

private:
    DispatchQueue queue_{"SQLite"};
    std::shared_ptr<SqliteDatabase> database_ = std::make_shared<SqliteDatabase>();
};
