#pragma once

#include "Platform/Storage/ObjectStore.h"
#include "Platform/Storage/Predicate.h"

struct FetchOrder
{
    FetchOrder(const char *key, bool descending = false) : key(key), descending(descending) {}
    const char *key;
    bool descending;
};

struct FetchOptions
{
    std::vector<FetchOrder> orderedBy = {}; // defaults to creation order
    int limit = -1;
    int offset = 0;
};

// A store's objects plus unsaved changes. The context and its objects belong to one queue; use async() or sync() from
// other queues. Fetching a stored object again returns the same instance. Saves from other contexts are merged
// asynchronously.
class ObjectContext : public std::enable_shared_from_this<ObjectContext>
{
public:
    ObjectContext(std::shared_ptr<ObjectStore> store, DispatchQueue queue);

    void async(std::function<void(ObjectContext &)> work);
    // Blocks until the work has run. On the context's own queue it runs immediately.
    void sync(const std::function<void(ObjectContext &)> &work);

    template <class T>
    std::shared_ptr<T> make()
    {
        return std::static_pointer_cast<T>(makeObject(typeid(T)));
    }
    template <class T>
    std::vector<std::shared_ptr<T>> fetch(const Predicate &which = {}, const FetchOptions &options = {},
                                          Error *error = nullptr)
    {
        std::vector<std::shared_ptr<T>> found;
        for (const auto &object : objects(typeid(T), which, options, error))
            found.push_back(std::static_pointer_cast<T>(object));
        return found;
    }
    template <class T>
    std::shared_ptr<T> first(const Predicate &which = {}, Error *error = nullptr)
    {
        const auto found = fetch<T>(which, {.limit = 1}, error);
        return found.empty() ? nullptr : found.front();
    }
    // Finds the object with that value, or creates it. Null if reading fails, since a new object could replace the
    // stored one when it is saved.
    template <class T>
    std::shared_ptr<T> firstOrNew(const char *key, const QVariant &value, Error *error = nullptr)
    {
        Error failure;
        auto object = first<T>(where(key) == value, &failure);
        if (failure && error)
            *error = failure;
        if (!object && !failure) {
            object = make<T>();
            object->setValue(key, value);
        }
        return object;
    }

    void remove(const std::shared_ptr<StoredObject> &object);
    template <class T>
    void removeAll(const Predicate &which = {})
    {
        for (const auto &object : fetch<T>(which))
            remove(object);
    }

    bool hasChanges() const { return !changed_.empty(); }
    // Saves all changes atomically; after a failure they stay pending. An object with the same unique attribute value
    // as an older one replaces it.
    Error save();
    // Discards unsaved changes and detaches all objects, which keep their values.
    void reset();

    StoredObject::List objects(std::type_index type, const Predicate &which, const FetchOptions &options = {},
                               Error *error = nullptr);
    std::shared_ptr<StoredObject> object(std::type_index type, qint64 id);

private:
    friend class ObjectStore;
    friend class StoredObject;

    std::shared_ptr<StoredObject> makeObject(std::type_index type);
    std::shared_ptr<StoredObject> known(qint64 id) const;
    // Without unsaved changes. Each row has the object's ID followed by its columns.
    std::vector<QVariantList> storedRows(const StoredEntity &entity, const Predicate &which,
                                         const FetchOptions &options, Error *error);
    std::shared_ptr<StoredObject> objectFromRow(const StoredEntity &entity, const QVariantList &row);
    void remember(const std::shared_ptr<StoredObject> &object, qint64 id);
    void objectHasChanged(StoredObject &object);
    void storeHasChanged(const std::vector<qint64> &written, const std::vector<qint64> &deleted);

    const std::shared_ptr<ObjectStore> store_;
    const DispatchQueue queue_;
    std::unordered_map<qint64, std::weak_ptr<StoredObject>> known_;
    size_t sweepAt_ = 1000;
    std::map<qint64, std::shared_ptr<StoredObject>> changed_; // inserted, updated or deleted since the last save
};
