#pragma once

#include "Platform/Foundation/ApplicationNotifications.h"
#include "Platform/Foundation/Subscriptions.h"

#include <QHash>
#include <QStringList>

#include <shared_mutex>

// A thread-safe cache for read-mostly values. Storing an empty value removes the key. It is cleared on the
// notifications that its owner specifies.
template <class Key, class Value>
class ThreadsafeCache
{
public:
    explicit ThreadsafeCache(const QStringList &clearedOn = {UIApplicationDidReceiveMemoryWarningNotification})
    {
        for (const QString &name : clearedOn)
            clearing_.on(name, [entries = entries_] { entries->clear(); });
    }

    Value objectForKey(const Key &key) const
    {
        std::shared_lock guard(entries_->mutex);
        return entries_->values.value(key);
    }
    // Two threads that miss the same key at once may both create its value; the later one stays.
    template <class Create>
    Value objectForKey(const Key &key, Create create)
    {
        if (Value known = objectForKey(key); known != Value())
            return known;
        Value created = create();
        setObject(created, key);
        return created;
    }
    void setObject(const Value &value, const Key &key)
    {
        std::lock_guard guard(entries_->mutex);
        if (value == Value())
            entries_->values.remove(key);
        else
            entries_->values.insert(key, value);
    }
    void removeAllObjects() { entries_->clear(); }

private:
    struct Entries
    {
        void clear()
        {
            std::lock_guard guard(mutex);
            values.clear();
        }

        std::shared_mutex mutex;
        QHash<Key, Value> values;
    };

    const std::shared_ptr<Entries> entries_ =
        std::make_shared<Entries>(); // shared, because a notification in flight may outlive the cache
    Subscriptions clearing_;
};
