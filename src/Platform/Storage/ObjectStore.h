#pragma once

#include "Platform/Storage/SqliteQueue.h"
#include "Platform/Storage/StoredEntity.h"

class ObjectContext;

// Objects with attributes and relations, kept in one SQLite file. It opens on first use. Attributes and entities that
// later versions add find their place in an older file; a damaged file is set aside, and a new one begun.
//
//     auto store = ObjectStore::at(path, {entity<PhotoReview>("PhotoReview"), entity<Photo>("Photo")});
//     auto context = store->context(DispatchQueue::main());
//     auto review = context->firstOrNew<PhotoReview>("resvanaID", number);
//     review->submitted = true;
//     context->save();
//
// After each save that changed something, savedNotice is posted about the store, from the thread that saved.
class ObjectStore : public Object
{
public:
    ObjectStore(const QString &path, std::vector<StoredEntity> entities);
    static std::shared_ptr<ObjectStore> at(const QString &path, std::vector<StoredEntity> entities)
    {
        return std::make_shared<ObjectStore>(path, std::move(entities));
    }

    // A view of the objects for the given queue, or for the store's own.
    std::shared_ptr<ObjectContext> context(std::optional<DispatchQueue> queue = {});

    // Why the file can't be used, if so. Each use tries again.
    Error error();

    // The next use begins a new one. Contexts keep what they have until they are reset.
    void removeFile();

    static inline const QString didSaveNotification = QStringLiteral("ObjectStoreDidSave");

private:
    friend class ObjectContext;

    struct Changes
    {
        std::vector<qint64> written, deleted;
    };

    const StoredEntity &entity(std::type_index type) const;
    Error use(const std::function<Error(SqliteDatabase &)> &work);
    Error save(const ObjectContext *saver, const std::function<Error(SqliteDatabase &)> &work);
    Error open(SqliteDatabase &database);
    Error prepare(SqliteDatabase &database);
    void setAside(SqliteDatabase &database);

    const QString path_;
    const std::vector<StoredEntity> entities_;
    const SqliteQueue database_;
    Changes changes_; // of the save that is running
    std::mutex mutex_;
    std::vector<std::weak_ptr<ObjectContext>> contexts_;
};
