/*
 * Keeps records as rows of one SQLite table, with the values packed into a JSON column beside the
 * ID, owner and key. Reads go through select(), which turns rows back into records, and every
 * statement goes through execute(), which ends the process on a database error, so callers have no
 * failures to handle. The table's name is written into each statement, while IDs, owners, keys and
 * JSON are bound as arguments.
 */
#include "servers/World/StoredTable.h"

#include "Platform/Storage/SqliteDatabase.h"

#include <QJsonDocument>

namespace {

std::optional<StoredRecord> firstOf(std::vector<StoredRecord> records)
{
    return records.empty() ? std::nullopt : std::optional(std::move(records.front()));
}

} // namespace

bool StoredTable::create()
{
    if (!execute(QStringLiteral("SELECT 1 FROM sqlite_master WHERE name = ?"), {name_}).isEmpty())
        return false;
    // AUTOINCREMENT stops SQLite from giving a deleted record's ID to a new one, which a plain
    // primary key allows.
    execute(QStringLiteral("CREATE TABLE %1 (id INTEGER PRIMARY KEY AUTOINCREMENT, owner INTEGER, key TEXT, json TEXT)")
                .arg(name_));
    execute(QStringLiteral("CREATE INDEX %1_by_owner ON %1 (owner)").arg(name_));
    execute(QStringLiteral("CREATE INDEX %1_by_key ON %1 (key)").arg(name_));
    return true;
}

std::vector<StoredRecord> StoredTable::all() const
{
    return select("TRUE", {});
}

std::vector<StoredRecord> StoredTable::ownedBy(qint64 owner) const
{
    return select("owner = ?", {owner});
}

std::optional<StoredRecord> StoredTable::find(qint64 id) const
{
    return firstOf(select("id = ?", {id}));
}

std::optional<StoredRecord> StoredTable::findByKey(const QString &key) const
{
    // An empty key means that the record has none, so it must not match the other records without
    // one. Keys aren't unique: the record with the lowest ID wins.
    return key.isEmpty() ? std::nullopt : firstOf(select("key = ?", {key}));
}

qint64 StoredTable::save(const StoredRecord &record)
{
    const QString json = QString::fromUtf8(QJsonDocument::fromVariant(record.values).toJson(QJsonDocument::Compact));
    // NULLIF turns an ID of 0 into NULL, for which SQLite assigns a new ID. Any other ID replaces
    // the row that has it, or is inserted as it is.
    const QList<QVariantMap> saved =
        execute(QStringLiteral("REPLACE INTO %1 VALUES (NULLIF(?, 0), ?, ?, ?) RETURNING id").arg(name_),
                {record.id, record.owner, record.key, json});
    return saved.first().value("id").toLongLong();
}

void StoredTable::remove(qint64 id)
{
    execute(QStringLiteral("DELETE FROM %1 WHERE id = ?").arg(name_), {id});
}

void StoredTable::removeOwnedBy(qint64 owner)
{
    execute(QStringLiteral("DELETE FROM %1 WHERE owner = ?").arg(name_), {owner});
}

std::vector<StoredRecord> StoredTable::select(const char *condition, const QVariantList &arguments) const
{
    std::vector<StoredRecord> records;
    for (const QVariantMap &row :
         execute(QStringLiteral("SELECT * FROM %1 WHERE %2 ORDER BY id").arg(name_, condition), arguments)) {
        records.push_back({row["id"].toLongLong(), row["owner"].toLongLong(), row["key"].toString(),
                           QJsonDocument::fromJson(row["json"].toByteArray()).toVariant().toMap()});
    }
    return records;
}

QList<QVariantMap> StoredTable::execute(const QString &statement, const QVariantList &arguments) const
{
    Error error;
    QList<QVariantMap> rows = database_.rows(statement, arguments, &error);
    if (error)
        qFatal("The world's database failed with code %d: %s", int(error.code()), qPrintable(statement));
    return rows;
}
