/*
 * Counts nested editing and reads stored IDs back into a set.
 */
#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

#include "Platform/Foundation/Fields.h"

const Fields &HotelLocalFilter::fields() const
{
    static const Fields table = Object::fields().with({derived("isEditing", &HotelLocalFilter::isEditing)});
    return table;
}

std::set<qint64> HotelLocalFilter::restoredIDs(const QVariant &serialized)
{
    // An invalid value gives an empty set; repeated IDs merge.
    std::set<qint64> ids;
    for (const QVariant &id : serialized.toList())
        ids.insert(id.toLongLong());
    return ids;
}

void HotelLocalFilter::beginEditing()
{
    setEditingCount(editingCount_ + 1);
}

void HotelLocalFilter::endEditing()
{
    Q_ASSERT(isEditing());
    setEditingCount(editingCount_ - 1);
}

void HotelLocalFilter::setEditingCount(int count)
{
    // From 1 to 2 the count changes silently, since isEditing() stays true. From 1 to 0 observers
    // are notified.
    if ((count > 0) == isEditing())
        editingCount_ = count;
    else
        change("isEditing", editingCount_, count);
}
