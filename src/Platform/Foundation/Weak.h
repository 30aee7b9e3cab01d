#pragma once

#include "Platform/Foundation/Object.h"

#include <concepts>

// A weak reference. It can be created from `this` inside a constructor, and can point to an interface:
// Weak<UITableViewDelegate> accepts any Object that implements it.
template <class T>
class Weak
{
public:
    Weak() = default;
    Weak(std::nullptr_t) {}
    template <class U>
        requires std::convertible_to<U *, T *> && std::convertible_to<U *, const Object *>
    Weak(U *object) : pointer_(object), anchor_(object ? object->anchor() : nullptr)
    {
    }
    template <class U>
        requires std::convertible_to<U *, T *> && std::convertible_to<U *, const Object *>
    Weak(const std::shared_ptr<U> &object) : Weak(object.get())
    {
    }
    template <class U>
        requires std::convertible_to<U *, T *>
    Weak(const Weak<U> &other) : pointer_(other.pointer_), anchor_(other.anchor_)
    {
    }

    // Only for objects that belong to the calling thread. Null once the object's destruction has begun.
    T *get() const { return anchor_ && anchor_->isAlive() ? pointer_ : nullptr; }
    T *operator->() const
    {
        T *object = get();
        Q_ASSERT_X(object, "Weak", "the object is null or destroyed");
        return object;
    }
    explicit operator bool() const { return get() != nullptr; }

    // Returns a strong reference; thread-safe. Null for objects that aren't owned by a shared_ptr.
    std::shared_ptr<T> lock() const
    {
        std::shared_ptr<const Object> owner = anchor_ ? anchor_->lock() : nullptr;
        return owner ? std::shared_ptr<T>(std::move(owner), pointer_) : nullptr;
    }

    friend bool operator==(const Weak &a, const Weak &b) { return a.get() == b.get(); }
    friend bool operator==(const Weak &a, const T *b) { return a.get() == b; }

private:
    template <class>
    friend class Weak;

    T *pointer_ = nullptr;
    std::shared_ptr<ObjectAnchor> anchor_;
};

// Wraps a callback so that it does nothing once `owner` is destroyed, which makes capturing `this` safe. An owner held
// by shared_ptr stays alive until the callback returns. Call the result on the owner's thread.
//
//     button->onTap(guarded(this, [this] { reload(); }));
template <class Callback>
[[nodiscard]] auto guarded(const Object *owner, Callback callback)
{
    return [owner = Weak<const Object>(owner), callback = std::move(callback)]<class... Arguments>
        requires std::invocable<const Callback &, Arguments...>
    (Arguments &&...arguments) {
        if (const auto retained = owner.lock(); retained || owner)
            callback(std::forward<Arguments>(arguments)...);
    };
}
