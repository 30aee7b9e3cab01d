#pragma once

#include "Core/Messaging/Entities/P2GEntityCollectionDiffResult.h"

#include <QHash>

#include <algorithm>

// A list whose entries have unique keys and are found by key without a search.
template <class Key, class Value>
class P2GOrderedEntityCollection
{
public:
    struct Entry
    {
        Key key;
        Value value;
    };

    int count() const { return int(entries_.size()); }
    bool isEmpty() const { return entries_.empty(); }
    const Value &operator[](int index) const { return entries_[index].value; }
    const Key &keyAt(int index) const { return entries_[index].key; }
    // -1 if there is none.
    int indexOf(const Key &key) const { return indexes_.value(key, -1); }
    bool contains(const Key &key) const { return indexes_.contains(key); }
    // A default-constructed value if there is none.
    Value valueFor(const Key &key) const
    {
        const int index = indexOf(key);
        return index < 0 ? Value() : entries_[index].value;
    }
    auto begin() const { return entries_.begin(); }
    auto end() const { return entries_.end(); }

    // Returns false, and changes nothing, if the key exists.
    bool add(const Key &key, const Value &value)
    {
        if (contains(key))
            return false;
        indexes_.insert(key, count());
        entries_.push_back({key, value});
        return true;
    }
    // Inserts the entries in order, skipping keys that exist, and returns how many were inserted.
    int insert(int index, const std::vector<Entry> &entries)
    {
        std::vector<Entry> added;
        for (const Entry &entry : entries) {
            if (!contains(entry.key)) {
                indexes_.insert(entry.key, -1);
                added.push_back(entry);
            }
        }
        entries_.insert(entries_.begin() + index, added.begin(), added.end());
        updateIndexes(index);
        return int(added.size());
    }
    // Does nothing if the key doesn't exist.
    void replace(const Key &key, const Value &value)
    {
        if (const int index = indexOf(key); index >= 0)
            entries_[index].value = value;
    }
    void removeAt(int index)
    {
        indexes_.remove(entries_[index].key);
        entries_.erase(entries_.begin() + index);
        updateIndexes(index);
    }
    // Removes the entries whose keys satisfy the condition.
    template <class Condition>
    void removeIf(const Condition &condition)
    {
        std::erase_if(entries_, [&](const Entry &entry) { return condition(entry.key) && indexes_.remove(entry.key); });
        updateIndexes(0);
    }
    void clear()
    {
        entries_.clear();
        indexes_.clear();
    }

private:
    void updateIndexes(int first)
    {
        for (int index = first; index < count(); ++index)
            indexes_[entries_[index].key] = index;
    }

    std::vector<Entry> entries_;
    QHash<Key, int> indexes_;
};

// Identifies entries by key. An entry that changed and also moved is deleted and inserted, because a table can't do
// both at once. Entries that were only pushed along by others haven't moved.
template <class Key, class Value, class Equality = std::equal_to<>>
P2GEntityCollectionDiffResult difference(const P2GOrderedEntityCollection<Key, Value> &before,
                                         const P2GOrderedEntityCollection<Key, Value> &after,
                                         const Equality &isEqual = {})
{
    P2GEntityCollectionDiffResult result;
    for (int index = 0; index < before.count(); ++index) {
        if (!after.contains(before.keyAt(index)))
            result.deletedIndexes.push_back(index);
    }
    int lastOldIndex = -1; // of the entries that kept their order
    for (int index = 0; index < after.count(); ++index) {
        const int oldIndex = before.indexOf(after.keyAt(index));
        if (oldIndex < 0) {
            result.insertedIndexes.push_back(index);
            continue;
        }
        const bool isUnchanged = isEqual(before[oldIndex], after[index]);
        const bool hasMoved = oldIndex < lastOldIndex;
        lastOldIndex = std::max(lastOldIndex, oldIndex);
        if (hasMoved && isUnchanged) {
            result.movedIndexPairs.push_back({oldIndex, index});
        } else if (hasMoved) {
            result.deletedIndexes.push_back(oldIndex);
            result.insertedIndexes.push_back(index);
        } else if (!isUnchanged) {
            result.updatedIndexes.push_back(oldIndex);
            result.updatedNewIndexes.push_back(index);
        }
    }
    std::ranges::sort(result.deletedIndexes);
    return result;
}
