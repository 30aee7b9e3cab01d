#pragma once

#include "Platform/Foundation/Subscription.h"

#include <atomic>
#include <memory>
#include <mutex>
#include <string_view>
#include <typeindex>

#include <QVariant>

class Fields;
class Object;

// Outlives its object, so that weak references can check whether the object still exists.
class ObjectAnchor
{
public:
    explicit ObjectAnchor(const Object *object) : object_(object) {}
    bool isAlive() const;
    std::shared_ptr<const Object> lock() const;
    void objectDestroyed();

private:
    mutable std::mutex mutex_;
    const Object *object_;
};

// Base class for observation, weak references and key-value access. Costs one pointer if none of these is used.
class Object : public std::enable_shared_from_this<Object>
{
public:
    Object() = default;
    Object(const Object &) : std::enable_shared_from_this<Object>() {}
    Object &operator=(const Object &) { return *this; }
    virtual ~Object();

    // The class's field table; see Fields.h.
    virtual const Fields &fields() const;

    // Key-value access. A path ("hotel.city.name") traverses objects and maps. Unknown keys return an invalid QVariant.
    QVariant value(std::string_view path) const;
    // Returns false if the key is unknown or read-only, or the value has the wrong type.
    bool setValue(std::string_view path, const QVariant &value);

    // `after` runs when the value at the path has changed, `before` when it is about to.
    // Every key of the path must be in its object's fields(); an unknown key is an assertion failure.
    Subscription observe(std::string_view path, std::function<void()> after, std::function<void()> before = {}) const;
    void willChange(std::string_view key) const;
    void didChange(std::string_view key) const;

    // A value that another module associates with this object, one per type. Created on first use.
    template <class T>
    T &attached() const
    {
        std::shared_ptr<void> &slot = attachment(typeid(T));
        if (!slot)
            slot = std::make_shared<T>();
        return *static_cast<T *>(slot.get());
    }
    template <class T>
    T *attachedIfAny() const
    {
        return static_cast<T *>(attachmentIfAny(typeid(T)));
    }
    template <class T>
    void detach() const
    {
        removeAttachment(typeid(T));
    }

    std::shared_ptr<ObjectAnchor> anchor() const;

protected:
    // Implements a setter: assigns and notifies observers, unless the value is unchanged.
    template <class T, class U>
    bool change(std::string_view key, T &member, U &&value)
    {
        if (member == value)
            return false;
        willChange(key);
        member = std::forward<U>(value);
        didChange(key);
        return true;
    }

private:
    struct Extras;
    struct Observer;
    friend class ObjectAnchor;

    Extras &extras() const;
    std::shared_ptr<void> &attachment(std::type_index type) const;
    void *attachmentIfAny(std::type_index type) const;
    void removeAttachment(std::type_index type) const;
    Subscription observeKey(std::string_view key, std::function<void()> after, std::function<void()> before) const;
    void announce(std::string_view key, bool before) const;

    mutable std::atomic<Extras *> extras_ = nullptr;
};

Q_DECLARE_METATYPE(std::shared_ptr<Object>)
// So that a QVariant holds it without allocating.
Q_DECLARE_TYPEINFO(std::shared_ptr<Object>, Q_RELOCATABLE_TYPE);

// The object, or a shared default-constructed instance if the pointer is null.
template <class T>
const T &orEmpty(const std::shared_ptr<T> &object)
{
    static const T empty{};
    return object ? *object : empty;
}
template <class T>
const T &orEmpty(const T *object)
{
    static const T empty{};
    return object ? *object : empty;
}
