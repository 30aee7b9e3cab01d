/*
 * Connects stored objects with their members, their field table and their context. Members add
 * themselves to the object's list while it is constructed, and that list drives key access and the
 * database columns. Changes made by the application are reported to the context, which also looks
 * up related objects; without a context, changes go unreported and relations are empty.
 */
#include "Platform/Storage/StoredObject.h"

#include "Platform/Storage/ObjectContext.h"

#include <map>

StoredMember::StoredMember(StoredObject *owner, const char *key, const StoredRules &rules)
    : key(key), rules(rules), owner_(owner)
{
    // The raw pointer stays valid because the member is part of its owner and neither can be
    // copied.
    owner->members_.push_back(this);
}

// All objects of a class declare the same members in the same order, so the table is built from the first one.
const Fields &StoredObject::fields() const
{
    static std::mutex mutex;
    static std::map<std::type_index, Fields> tables;
    std::lock_guard guard(mutex);
    const auto known = tables.find(typeid(*this));
    if (known != tables.end())
        return known->second;

    std::vector<Field> own;
    for (size_t place = 0; place < members_.size(); ++place) {
        // The table is shared by the whole class, so it captures the member's position, not a
        // pointer into one object.
        const auto member = [place](const Object &object) {
            return static_cast<const StoredObject &>(object).members_[place];
        };
        Field field{members_[place]->key,
                    {members_[place]->kind()},
                    [member](const Object &object) { return member(object)->value(); },
                    {},
                    {}};
        // A to-many relation has no column and therefore can't be written by key.
        if (members_[place]->hasColumn())
            field.write = [member](Object &object, const QVariant &value) { return member(object)->setValue(value); };
        field.notifiesInSetter = true;
        own.push_back(std::move(field));
    }
    // Map entries never move, so the reference stays valid after the lock is released.
    return tables.emplace(typeid(*this), Object::fields().with(std::move(own))).first->second;
}

QVariant StoredObject::column(std::string_view key) const
{
    if (key == "id")
        return id_;
    const auto member = std::ranges::find_if(members_, [&](const StoredMember *member) { return member->key == key; });
    return member == members_.end() ? QVariant() : (*member)->column();
}

void StoredObject::notifyContext()
{
    if (const auto context = context_.lock())
        context->objectHasChanged(*this);
}

std::shared_ptr<StoredObject> StoredObject::related(std::type_index type, qint64 id) const
{
    // An ID of 0 means that the relation is unset.
    const auto context = context_.lock();
    return context && id ? context->object(type, id) : nullptr;
}

StoredObject::List StoredObject::related(std::type_index type, const char *inverse, const char *orderedBy) const
{
    const auto context = context_.lock();
    if (!context)
        return {};
    FetchOptions options;
    if (orderedBy)
        options.orderedBy = {orderedBy};
    // Finds the objects whose stored to-one relation points here.
    return context->objects(type, where(inverse) == *this, options);
}
