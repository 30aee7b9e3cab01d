/*
 * Turns an object's change notifications into the dirty and clean states of a node without inputs.
 * A will-change adds a dirty reason and the matching did-change removes it. The property itself is
 * read lazily in value() and then cached until another did-change.
 */
#pragma once

#include "Platform/Foundation/Fields.h"
#include "ReactiveValues/RVPropertyHost.h"
#include "ReactiveValues/RVValueNode.h"

#include <string>

// Observes one key path of an object and keeps the object alive.
template <class T>
class RVPropertyNode final : public RVStoringNode<T>
{
public:
    // filterOf reads the object in the base initializer, before the parameter is moved into
    // object_.
    RVPropertyNode(std::shared_ptr<const Object> object, std::string_view path)
        : RVStoringNode<T>(filterOf(*object, path)), object_(std::move(object)), path_(path)
    {
        changes_ = object_->observe(path, [this] { didChangeValue(); }, [this] { willChangeValue(); });
    }

    const T &value() override
    {
        if (this->takeInputChanged()) {
            T value{};
            FieldValue<T>::fromVariant(object_->value(path_), value);
            this->store(std::move(value));
        }
        return this->value_;
    }

private:
    // Values that can't be compared count as changed on every notification.
    static RVFilter filterOf(const Object &object, std::string_view path)
    {
        const Field *field = object.fields().find(path);
        return field && field->type.kind != FieldKind::Other ? RVFilter::Identity : RVFilter::None;
    }

    void willChangeValue()
    {
        ++announced_;
        this->becomeDirty();
    }
    void didChangeValue()
    {
        // An observation started during a change receives only the did-change notification.
        if (announced_ > 0)
            --announced_;
        else
            this->becomeDirty();
        // Set before becomeClean, so that an observer reading in response gets the new value.
        this->inputChanged_ = true;
        this->becomeClean();
    }

    // Null when the object's class has no hooks.
    const RVPropertyHost *host() const { return dynamic_cast<const RVPropertyHost *>(object_.get()); }
    void willBeObserved() override
    {
        if (host())
            host()->willStartObservingProperty(path_);
    }
    void isNoLongerObserved() override
    {
        if (host())
            host()->didStopObservingProperty(path_);
    }

    const std::shared_ptr<const Object> object_;
    const std::string path_;
    unsigned announced_ = 0;
    // Declared last and so destroyed first, while the members its callbacks use still exist.
    Subscription changes_;
};
