/*
 * Runs the work on one SQLite file through a queue and tells the contexts what each save changed.
 * Both error() and save() go through use(), which opens and prepares the file first if it is not
 * open. prepare() installs a row observer that fills changes_; save() clears that before its
 * transaction and takes it afterwards, both on the queue. The list of contexts is guarded by
 * mutex_ instead, because context() and save() reach it outside the queue.
 */
#include "Platform/Storage/ObjectStore.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Storage/DamagedFiles.h"
#include "Platform/Storage/DatabaseRecovery.h"
#include "Platform/Storage/ObjectContext.h"

ObjectStore::ObjectStore(const QString &path, std::vector<StoredEntity> entities)
    : path_(path), entities_(std::move(entities))
{
}

std::shared_ptr<ObjectContext> ObjectStore::context(std::optional<DispatchQueue> queue)
{
    auto context = std::make_shared<ObjectContext>(sharedPointerTo(*this), queue.value_or(database_.queue()));
    std::lock_guard guard(mutex_);
    // Contexts are held weakly, so dead entries are dropped here to keep the list from growing
    // with each new context.
    std::erase_if(contexts_, [](const auto &context) { return context.expired(); });
    contexts_.push_back(context);
    return context;
}

Error ObjectStore::error()
{
    return use([](SqliteDatabase &) { return Error(); });
}

const StoredEntity &ObjectStore::entity(std::type_index type) const
{
    const auto found = std::ranges::find(entities_, type, &StoredEntity::type);
    if (found == entities_.end())
        qFatal("%s has no entity %s", qUtf8Printable(path_), type.name());
    return *found;
}

Error ObjectStore::use(const std::function<Error(SqliteDatabase &)> &work)
{
    Error error;
    database_.sync([&](SqliteDatabase &database) {
        if (!database.isOpen())
            error = openOrReplace(database, path_, [&] { return prepare(database); });
        if (!error)
            error = work(database);
        // The caller still gets the error of the work that met the corruption.
        if (SqliteDatabase::isCorruption(error))
            moveDamagedAside(database, path_);
    });
    return error;
}

Error ObjectStore::save(const ObjectContext *saver, const std::function<Error(SqliteDatabase &)> &work)
{
    Changes changes;
    const Error error = use([&](SqliteDatabase &database) {
        changes_ = {};
        const Error error = database.transaction([&] { return work(database); });
        // Taken even when the transaction failed, so that ids from a failed save are not left
        // behind.
        changes = std::exchange(changes_, {});
        return error;
    });
    if (error || (changes.written.empty() && changes.deleted.empty()))
        return error;
    if (!changes.deleted.empty())
        emptyLog();
    std::vector<std::weak_ptr<ObjectContext>> contexts;
    {
        // Copied so that the mutex is free while contexts are notified; a context that called
        // context() in turn would otherwise deadlock.
        std::lock_guard guard(mutex_);
        contexts = contexts_;
    }
    for (const auto &weak : contexts) {
        if (const auto context = weak.lock())
            context->storeHasChanged(context.get() == saver ? std::vector<qint64>() : changes.written, changes.deleted);
    }
    NotificationCenter::post(didSaveNotification, this);
    return {};
}

void ObjectStore::emptyLog() const
{
    database_.async([](SqliteDatabase &database) { database.emptyLog(); });
}

void ObjectStore::removeFile()
{
    database_.sync([this](SqliteDatabase &database) {
        database.close();
        removeDatabaseFiles(path_);
        removeDamaged(path_);
    });
}

Error ObjectStore::prepare(SqliteDatabase &database)
{
    const Error error = database.transaction([&] {
        for (const StoredEntity &entity : entities_) {
            if (const Error error = entity.prepare(database, entities_))
                return error;
        }
        return Error();
    });
    // Installed only after the transaction above, so that rows touched while preparing the
    // entities do not count as changes.
    database.observeRows([this](const char *, qint64 id, bool deleted) {
        (deleted ? changes_.deleted : changes_.written).push_back(id);
    });
    return error;
}
