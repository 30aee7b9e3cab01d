#pragma once

#include <QHash>
#include <QString>

#include <map>
#include <memory>
#include <mutex>
#include <string_view>
#include <typeindex>

// Caches expensive values by context, usually the caller's class name. Cleared on a language change, an experiment
// refresh or a memory warning, so look up the context on each use. Thread-safe.
//
//     RuntimeCache::cacheForContext("HotelCell")->objectForKey(name, [&] { return heightOf(name); });
class RuntimeCache
{
public:
    static std::shared_ptr<RuntimeCache> cacheForContext(std::string_view context);

    // Returns the cached value, or calls `make` and caches its result. `make` may use the same cache.
    template <class Key, class Make>
    auto objectForKey(const Key &key, Make make)
    {
        using Value = std::remove_cvref_t<std::invoke_result_t<Make &>>;
        using StoredKey = std::conditional_t<std::is_convertible_v<const Key &, QString>, QString, Key>;
        using Table = QHash<StoredKey, Value>;

        std::lock_guard guard(mutex_);
        std::shared_ptr<void> &slot = tables_[typeid(Table)];
        if (!slot)
            slot = std::make_shared<Table>();
        const auto table = std::static_pointer_cast<Table>(slot);
        const StoredKey storedKey(key);
        if (const auto found = table->constFind(storedKey); found != table->constEnd())
            return *found;
        return *table->insert(storedKey, make());
    }
    void removeAllObjects();

private:
    std::recursive_mutex mutex_;
    std::map<std::type_index, std::shared_ptr<void>> tables_; // one for each pair of types
};
