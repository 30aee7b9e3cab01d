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
    std::vector<FetchOrder> orderedBy = {}; // else in the order in which the objects were made
    int limit = -1;
    int offset = 0;
};

// A view of a store's objects, together with what has been changed in it and not yet saved. It belongs to one queue,
// and so do its objects; from elsewhere use async() or sync(). Each stored object is one object here, however often it
// is fetched. What other contexts save shows here soon after.
class ObjectContext : public std::enable_shared_from_this<ObjectContext>
{
public:
    ObjectContext(std::shared_ptr<ObjectStore> store, DispatchQueue queue);

    void async(std::function<void(ObjectContext &)> work);
    // Waits until the work has run; on the context's own queue it runs at once.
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
    // The object with that value, made when there is none.
    template <class T>
    std::shared_ptr<T> firstOrNew(const char *key, const QVariant &value)
    {
        if (auto found = first<T>(where(key) == value))
            return found;
        auto made = make<T>();
        made->setValue(key, value);
        return made;
    }

    void remove(const std::shared_ptr<StoredObject> &object);
    template <class T>
    void removeAll(const Predicate &which = {})
    {
        for (const auto &object : fetch<T>(which))
            remove(object);
    }

    bool hasChanges() const { return !changed_.empty(); }
    // All changes or, when it fails, none; they then wait for the next save. An object whose unique attribute has the
    // value of an older one takes that one's place.
    Error save();
    // Forgets every unsaved change, and every object: they keep their values but are no longer stored.
    void reset();

    StoredObject::List objects(std::type_index type, const Predicate &which, const FetchOptions &options = {},
                               Error *error = nullptr);
    std::shared_ptr<StoredObject> object(std::type_index type, qint64 id);

private:
    friend class ObjectStore;
    friend class StoredObject;

    std::shared_ptr<StoredObject> makeObject(std::type_index type);
    std::shared_ptr<StoredObject> known(qint64 id) const;
    std::shared_ptr<StoredObject> take(const StoredEntity &entity, const QVariantList &row);
    void remember(const std::shared_ptr<StoredObject> &object, qint64 id);
    void objectHasChanged(StoredObject &object);
    void storeHasChanged(const std::vector<qint64> &written, const std::vector<qint64> &deleted);

    const std::shared_ptr<ObjectStore> store_;
    const DispatchQueue queue_;
    std::unordered_map<qint64, std::weak_ptr<StoredObject>> known_;
    size_t sweepAt_ = 1000;
    std::map<qint64, std::shared_ptr<StoredObject>> changed_; // made, changed or removed since the last save
};
