#pragma once

#include "Platform/Foundation/Fields.h"
#include "Platform/Storage/SqliteDatabase.h"

class ObjectContext;
class StoredObject;

enum class Unique { No, Yes };
// What happens to related objects when this one is deleted.
enum class OnRemoval { Nullify, Remove };

struct StoredRules
{
    Unique unique = Unique::No;
    std::optional<std::type_index> target = {}; // for relations
    const char *inverse = nullptr;              // the target's inverse relation, which is the stored side
    OnRemoval onRemoval = OnRemoval::Nullify;
};

// A named attribute or relation of a stored object.
class StoredMember
{
public:
    StoredMember(StoredObject *owner, const char *key, const StoredRules &rules);
    StoredMember(const StoredMember &) = delete;
    StoredMember &operator=(const StoredMember &) = delete;
    virtual ~StoredMember() = default;

    virtual FieldKind kind() const = 0;
    virtual QVariant value() const = 0;
    virtual bool setValue(const QVariant &value) = 0;

    // The database representation.
    bool hasColumn() const { return !rules.inverse; }
    virtual QVariant column() const { return SqliteDatabase::columnValue(value()); }
    virtual void readColumn(const QVariant &) {}

    const char *const key;
    const StoredRules rules;

protected:
    StoredObject *const owner_;
};

// An object in an ObjectStore. Its member declarations define the schema:
//
//     class Photo : public StoredObject
//     {
//     public:
//         Stored<QString> identifier{this, "identifier", Unique::Yes};
//         Stored<int> state{this, "state"};
//         ToOne<PhotoReview> review{this, "review"};
//         ToMany<PhotoUploadTask> uploads{this, "uploads", "photo", {.onRemoval = OnRemoval::Remove}};
//     };
//
// They are read by calling them and written by assignment: photo->state = photo->state() + 1. Like any other object's,
// they can be observed and read by key.
class StoredObject : public Object
{
public:
    StoredObject() = default;
    StoredObject(const StoredObject &) = delete;

    const Fields &fields() const final;

    qint64 id() const { return id_; } // never reused, even after deletion
    bool isRemoved() const { return isRemoved_; }
    std::shared_ptr<ObjectContext> context() const { return context_.lock(); }

    const std::vector<StoredMember *> &members() const { return members_; }
    QVariant column(std::string_view key) const;

    // Used by the members.
    enum class Origin { Application, Database };
    template <class T>
    void changeMember(const char *key, T &member, T value, Origin origin = Origin::Application)
    {
        if (change(key, member, std::move(value)) && origin == Origin::Application)
            notifyContext();
    }
    using List = std::vector<std::shared_ptr<StoredObject>>;
    std::shared_ptr<StoredObject> related(std::type_index type, qint64 id) const;
    List related(std::type_index type, const char *inverse, const char *orderedBy) const;

private:
    friend class ObjectContext;
    friend class StoredMember;

    void notifyContext();

    std::vector<StoredMember *> members_;
    std::weak_ptr<ObjectContext> context_;
    qint64 id_ = 0;
    bool isRemoved_ = false;
};

template <class T>
class Stored : public StoredMember
{
    static_assert(FieldValue<T>::kind != FieldKind::Other && FieldValue<T>::kind != FieldKind::Object);

public:
    Stored(StoredObject *owner, const char *key, Unique unique = Unique::No) : StoredMember(owner, key, {unique}) {}
    // `first` is the default value.
    Stored(StoredObject *owner, const char *key, T first) : StoredMember(owner, key, {}), value_(std::move(first)) {}

    const T &operator()() const { return value_; }
    Stored &operator=(T value)
    {
        owner_->changeMember(key, value_, std::move(value));
        return *this;
    }

    FieldKind kind() const override { return FieldValue<T>::kind; }
    QVariant value() const override { return FieldValue<T>::toVariant(value_); }
    bool setValue(const QVariant &value) override
    {
        T converted{};
        if (!FieldValue<T>::fromVariant(value, converted))
            return false;
        *this = std::move(converted);
        return true;
    }
    void readColumn(const QVariant &column) override
    {
        const bool isTree = kind() == FieldKind::List || kind() == FieldKind::Map;
        T converted{};
        if (FieldValue<T>::fromVariant(isTree ? SqliteDatabase::fromBytes(column.toByteArray()) : column, converted))
            owner_->changeMember(key, value_, std::move(converted), StoredObject::Origin::Database);
    }

private:
    T value_{};
};

template <class T>
class ToOne : public StoredMember
{
public:
    ToOne(StoredObject *owner, const char *key, OnRemoval onRemoval = OnRemoval::Nullify)
        : StoredMember(owner, key, {.target = typeid(T), .onRemoval = onRemoval})
    {
    }

    std::shared_ptr<T> operator()() const { return std::static_pointer_cast<T>(owner_->related(typeid(T), id_)); }
    ToOne &operator=(const std::shared_ptr<T> &object)
    {
        owner_->changeMember(key, id_, object ? object->id() : 0);
        return *this;
    }

    FieldKind kind() const override { return FieldKind::Object; }
    QVariant value() const override { return FieldValue<std::shared_ptr<T>>::toVariant((*this)()); }
    bool setValue(const QVariant &value) override
    {
        std::shared_ptr<T> object;
        if (!FieldValue<std::shared_ptr<T>>::fromVariant(value, object))
            return false;
        *this = object;
        return true;
    }
    QVariant column() const override { return id_ ? QVariant(id_) : QVariant(); }
    void readColumn(const QVariant &column) override
    {
        owner_->changeMember<qint64>(key, id_, column.toLongLong(), StoredObject::Origin::Database);
    }

private:
    qint64 id_ = 0;
};

struct ToManyRules
{
    const char *orderedBy = nullptr; // the target's attribute that stores its index in the list
    OnRemoval onRemoval = OnRemoval::Nullify;
};

// The objects whose to-one relation `inverse` points to this object. Only that side is stored.
template <class T>
class ToMany : public StoredMember
{
public:
    ToMany(StoredObject *owner, const char *key, const char *inverse, const ToManyRules &rules = {})
        : StoredMember(owner, key, {.target = typeid(T), .inverse = inverse, .onRemoval = rules.onRemoval}),
          orderedBy_(rules.orderedBy)
    {
    }

    std::vector<std::shared_ptr<T>> operator()() const
    {
        std::vector<std::shared_ptr<T>> objects;
        for (const auto &object : owner_->related(typeid(T), rules.inverse, orderedBy_))
            objects.push_back(std::static_pointer_cast<T>(object));
        return objects;
    }
    // Objects missing from the new list are unlinked, not deleted.
    ToMany &operator=(const std::vector<std::shared_ptr<T>> &objects)
    {
        for (const auto &object : (*this)()) {
            if (std::ranges::find(objects, object) == objects.end())
                object->setValue(rules.inverse, QVariant());
        }
        for (size_t place = 0; place < objects.size(); ++place) {
            objects[place]->setValue(rules.inverse, QVariant::fromValue(owner_->shared_from_this()));
            if (orderedBy_)
                objects[place]->setValue(orderedBy_, qulonglong(place));
        }
        return *this;
    }

    FieldKind kind() const override { return FieldKind::List; }
    QVariant value() const override { return FieldValue<std::vector<std::shared_ptr<T>>>::toVariant((*this)()); }
    bool setValue(const QVariant &) override { return false; }

private:
    const char *orderedBy_;
};
