#pragma once

#include <QVariant>

#include <optional>
#include <vector>

class SqliteDatabase;

struct StoredRecord
{
    qint64 id = 0;    // assigned on insertion if 0; never reused
    qint64 owner = 0; // an account ID, or 0
    QString key;      // optional, for lookups
    // Stored as JSON. Store the paths of pictures, not their URLs.
    QVariantMap values;
};

// One feature's table in the world's database. Records are copies: call save() after changing one. Lists are ordered by
// ID. A database error aborts the servers.
class StoredTable
{
public:
    StoredTable(SqliteDatabase &database, QString name) : database_(database), name_(std::move(name)) {}

    // Returns false if the table already exists.
    bool create();

    std::vector<StoredRecord> all() const;
    std::vector<StoredRecord> ownedBy(qint64 owner) const;
    std::optional<StoredRecord> find(qint64 id) const;
    std::optional<StoredRecord> findByKey(const QString &key) const;

    // Inserts or replaces the record, and returns its ID.
    qint64 save(const StoredRecord &record);
    void remove(qint64 id);
    void removeOwnedBy(qint64 owner);

private:
    std::vector<StoredRecord> select(const char *condition, const QVariantList &arguments) const;
    QList<QVariantMap> execute(const QString &statement, const QVariantList &arguments = {}) const;

    SqliteDatabase &database_;
    QString name_;
};
