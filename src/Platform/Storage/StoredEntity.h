#pragma once

#include "Platform/Storage/StoredObject.h"

#include <span>

// Maps a class of stored objects to a table.
class StoredEntity
{
public:
    StoredEntity(const char *name, std::type_index type, std::function<std::shared_ptr<StoredObject>()> make);

    const QString &name() const { return name_; }
    std::type_index type() const { return type_; }
    std::shared_ptr<StoredObject> make() const { return make_(); }

    // Creates or migrates the table, including its delete rules.
    Error prepare(SqliteDatabase &database, std::span<const StoredEntity> all) const;
    // The SELECT statement without its condition. Each row has the object's ID followed by its columns.
    const QString &select() const { return select_; }
    Error write(SqliteDatabase &database, const StoredObject &object) const;
    Error remove(SqliteDatabase &database, const StoredObject &object) const;

private:
    QString name_;
    std::type_index type_;
    std::function<std::shared_ptr<StoredObject>()> make_;
    std::shared_ptr<const StoredObject> pattern_; // a prototype instance, used to enumerate the members
    QString select_, write_;
};

template <std::derived_from<StoredObject> T>
StoredEntity entity(const char *name)
{
    return StoredEntity(name, typeid(T), [] { return std::make_shared<T>(); });
}
