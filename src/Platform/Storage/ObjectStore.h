#pragma once

#include "Platform/Storage/SqliteQueue.h"
#include "Platform/Storage/StoredEntity.h"

class ObjectContext;

// Objects with attributes and relations in one SQLite file, opened on first use. Attributes and entities that later
// versions add are migrated into older files. A corrupt file is moved aside and replaced by an empty one.
//
//     auto store = ObjectStore::at(path, {entity<PhotoReview>("PhotoReview"), entity<Photo>("Photo")});
//     auto context = store->context(DispatchQueue::main());
//     auto review = context->firstOrNew<PhotoReview>("resvanaID", number);
//     review->submitted = true;
//     context->save();
//
// After each save with changes, didSaveNotification is posted for the store on the saving thread.
class ObjectStore : public Object
{
public:
    ObjectStore(const QString &path, std::vector<StoredEntity> entities);
    static std::shared_ptr<ObjectStore> at(const QString &path, std::vector<StoredEntity> entities)
    {
        return std::make_shared<ObjectStore>(path, std::move(entities));
    }

    // Creates a context for the given queue, or for the store's own queue.
    std::shared_ptr<ObjectContext> context(std::optional<DispatchQueue> queue = {});

    // The error from opening the file, if any. Each use retries.
    Error error();

    // Deleted objects leave the disk at once, but replaced values stay in the file's log until this is called.
    void emptyLog() const;

    // The next use creates a new file. Contexts keep their objects until they are reset.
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
    Error prepare(SqliteDatabase &database);

    const QString path_;
    const std::vector<StoredEntity> entities_;
    const SqliteQueue database_;
    Changes changes_; // collected during a save
    std::mutex mutex_;
    std::vector<std::weak_ptr<ObjectContext>> contexts_;
};
