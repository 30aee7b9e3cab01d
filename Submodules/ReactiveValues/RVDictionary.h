/*
 * Changes a hash through the collection's modify(), each call being one change.
 */
#pragma once

#include "ReactiveValues/RVCollection.h"

#include <QHash>

// Not used yet.
template <class Key, class T>
class RVDictionary : public RVCollection<QHash<Key, T>>
{
public:
    using Contents = QHash<Key, T>;

    explicit RVDictionary(Contents contents = {}, RVFilter filter = RVFilter::None)
        : RVCollection<Contents>(std::move(contents), filter)
    {
    }

    void insert(const Key &key, const T &value) const
    {
        this->modify([&](Contents &contents) { contents.insert(key, value); });
    }
    // Merges all entries in a single change: a key already present takes the new value, and keys
    // not among the entries stay.
    void insert(const Contents &entries) const
    {
        this->modify([&](Contents &contents) { contents.insert(entries); });
    }
    void remove(const Key &key) const
    {
        this->modify([&](Contents &contents) { contents.remove(key); });
    }
};
