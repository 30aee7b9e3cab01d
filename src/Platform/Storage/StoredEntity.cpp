/*
 * Generates the SQL that keeps one class of objects in one table, using the members of a prototype
 * as the schema. The constructor builds the SELECT and the upsert, whose column order write() has
 * to follow. Before objects are written, prepare() creates the table or adds missing columns. It
 * has to run once on each connection, because the delete rules are temporary triggers that vanish
 * with it.
 */
#include "Platform/Storage/StoredEntity.h"

StoredEntity::StoredEntity(const char *name, std::type_index type, std::function<std::shared_ptr<StoredObject>()> make)
    : name_(name), type_(type), make_(std::move(make)), pattern_(make_())
{
    QStringList columns{"[id]"}, changes;
    for (const StoredMember *member : pattern_->members()) {
        if (!member->hasColumn())
            continue;
        const QString column = QString("[%1]").arg(member->key);
        columns << column;
        changes << column + " = excluded." + column;
    }
    // Three columns give ", ?, ?, ?", and dropping the first two characters leaves "?, ?, ?".
    const QString places = QString(", ?").repeated(columns.size()).mid(2);
    select_ = QString("SELECT %1 FROM [%2] WHERE ").arg(columns.join(", "), name_);
    // An existing row is updated in place, so columns that no member declares any more keep their
    // values.
    write_ = QString("INSERT INTO [%1] (%2) VALUES (%3) ON CONFLICT ([id]) DO UPDATE SET %4")
                 .arg(name_, columns.join(", "), places, changes.join(", "));
}

// With an inverse, the other table's rows point here: deleting object 7 deletes or unlinks the
// rows whose inverse column is 7. Without one, this row holds the reference, so Remove deletes the
// object it points to, and Nullify needs no rule because the reference goes with the row.
static QString removalRule(const StoredMember &member, const QString &target)
{
    const char *inverse = member.rules.inverse;
    if (member.rules.onRemoval == OnRemoval::Remove)
        return inverse ? QString("DELETE FROM [%1] WHERE [%2] = OLD.[id]").arg(target, inverse)
                       : QString("DELETE FROM [%1] WHERE [id] = OLD.[%2]").arg(target, member.key);
    return inverse ? QString("UPDATE [%1] SET [%2] = NULL WHERE [%2] = OLD.[id]").arg(target, inverse) : QString();
}

Error StoredEntity::prepare(SqliteDatabase &database, std::span<const StoredEntity> all) const
{
    QStringList present;
    for (const QVariantMap &column : database.rows(QString("PRAGMA table_info([%1])").arg(name_)))
        present << column["name"].toString();

    QStringList missing, indexes, rules;
    for (const StoredMember *member : pattern_->members()) {
        if (member->hasColumn() && !present.contains(QLatin1String(member->key))) {
            // Existing rows get the new attribute's default value.
            const auto first = database.rows("SELECT quote(?) AS first", QVariantList{member->column()});
            // DEFAULT takes no bound parameter, so quote() turns the prototype's value into an SQL
            // literal: 0 stays 0, and an unset relation becomes NULL.
            missing << QString("[%1] DEFAULT %2").arg(member->key, first.value(0)["first"].toString());
        }
        // These columns are searched by write() for duplicates, and by the delete rules and
        // inverse relations. The index itself doesn't enforce uniqueness.
        if (member->hasColumn() && (member->rules.unique == Unique::Yes || member->rules.target))
            indexes << QString("CREATE INDEX IF NOT EXISTS [%1.%2] ON [%1] ([%2])").arg(name_, member->key);
        if (!member->rules.target)
            continue;
        const auto target = std::ranges::find(all, *member->rules.target, &StoredEntity::type_);
        const QString rule = target == all.end() ? QString() : removalRule(*member, target->name_);
        if (!rule.isEmpty())
            rules << QString("CREATE TEMP TRIGGER [%1.%2] AFTER DELETE ON main.[%1] BEGIN %3; END")
                         .arg(name_, member->key, rule);
    }
    if (present.isEmpty()) {
        // An INTEGER PRIMARY KEY is SQLite's row ID, so row observers receive the object's ID.
        missing.prepend("[id] INTEGER PRIMARY KEY");
        missing = {QString("CREATE TABLE [%1] (%2)").arg(name_, missing.join(", "))};
    } else {
        for (QString &column : missing)
            column = QString("ALTER TABLE [%1] ADD COLUMN %2").arg(name_, column);
    }
    return database.runScript((missing + indexes + rules).join(';'));
}

// Deletes other rows with the same unique value before writing, so the newest object wins: writing
// object 9 removes object 4 if both have the same identifier. NULL and empty values may repeat.
// Run it in a transaction, or a failed insert leaves the older row deleted.
Error StoredEntity::write(SqliteDatabase &database, const StoredObject &object) const
{
    QVariantList row{object.id()};
    for (const StoredMember *member : object.members()) {
        if (!member->hasColumn())
            continue;
        row << member->column();
        if (member->rules.unique == Unique::No || row.back().toString().isEmpty())
            continue;
        const QString older = QString("DELETE FROM [%1] WHERE [%2] = ? AND [id] <> ?").arg(name_, member->key);
        if (const Error error = database.run(older, QVariantList{row.back(), object.id()}))
            return error;
    }
    return database.run(write_, row);
}

Error StoredEntity::remove(SqliteDatabase &database, const StoredObject &object) const
{
    return database.run(QString("DELETE FROM [%1] WHERE [id] = ?").arg(name_), QVariantList{object.id()});
}
