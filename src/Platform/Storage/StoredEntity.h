#pragma once

#include "Platform/Storage/StoredObject.h"

#include <span>

// A class of stored objects, the name under which a file keeps them, and how they stand there.
class StoredEntity
{
public:
    StoredEntity(const char *name, std::type_index type, std::function<std::shared_ptr<StoredObject>()> make);

    const QString &name() const { return name_; }
    std::type_index type() const { return type_; }
    std::shared_ptr<StoredObject> make() const { return make_(); }

    // Makes the table, or what an older one lacks, and the rules for removals.
    Error prepare(SqliteDatabase &database, std::span<const StoredEntity> all) const;
    // Up to the condition. Each row is the object's number and then its columns.
    const QString &select() const { return select_; }
    Error write(SqliteDatabase &database, const StoredObject &object) const;
    Error remove(SqliteDatabase &database, const StoredObject &object) const;

private:
    QString name_;
    std::type_index type_;
    std::function<std::shared_ptr<StoredObject>()> make_;
    std::shared_ptr<const StoredObject> pattern_; // shows which members the class has
    QString select_, write_;
};

template <std::derived_from<StoredObject> T>
StoredEntity entity(const char *name)
{
    return StoredEntity(name, typeid(T), [] { return std::make_shared<T>(); });
}
