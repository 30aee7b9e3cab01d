#pragma once

#include "Platform/Storage/SqliteQueue.h"
#include "Platform/Storage/StoredObject.h"

class ObjectContext;

// A class of stored objects and the name under which the file keeps them.
class Entity
{
public:
    Entity(const char *name, std::type_index type, std::function<std::shared_ptr<StoredObject>()> make);

    const QString name;
    const std::type_index type;
    const std::function<std::shared_ptr<StoredObject>()> make;

private:
    friend class ObjectContext;
    friend class ObjectStore;
    const std::shared_ptr<StoredObject> pattern_;
    QString select_, write_;
};

template <std::derived_from<StoredObject> T>
Entity entity(const char *name)
{
    return Entity(name, typeid(T), [] { return std::make_shared<T>(); });
}

// Objects with attributes and relations, kept in one SQLite file. It opens on first use. Attributes and entities that
// later versions add find their place in an older file; a damaged file is set aside, and a new one begun.
//
//     auto store = std::make_shared<ObjectStore>(path, std::vector{entity<PhotoReview>("PhotoReview"), entity<Photo>("Photo")});
//     auto context = store->context(DispatchQueue::main());
//     auto review = context->firstOrNew<PhotoReview>("resvanaID", number);
//     review->submitted = true;
//     context->save();
//
// After each save that changed something, savedNotice is posted about the store, from the thread that saved.
class ObjectStore : public Object
{
public:
    ObjectStore(const QString &path, std::vector<Entity> entities);

    // A view of the objects for the given queue, or for the store's own.
    std::shared_ptr<ObjectContext> context(std::optional<DispatchQueue> queue = {});

    // Why the file can't be used, if so. Each use tries again.
    Error error();

    static inline const QString savedNotice = QStringLiteral("ObjectStoreDidSave");

private:
    friend class ObjectContext;

    struct Changes
    {
        std::vector<qint64> written, deleted;
    };

    const Entity &entity(std::type_index type) const;
    Error use(const std::function<Error(SqliteDatabase &)> &work);
    Error save(const ObjectContext *saver, const std::function<Error(SqliteDatabase &)> &work);
    Error open(SqliteDatabase &database);
    Error prepare(SqliteDatabase &database);
    Error prepare(SqliteDatabase &database, const Entity &entity);
    void setAside(SqliteDatabase &database);

    const QString path_;
    const std::vector<Entity> entities_;
    const SqliteQueue database_;
    Changes changes_; // of the save that is running
    std::mutex mutex_;
    std::vector<std::weak_ptr<ObjectContext>> contexts_;
};
