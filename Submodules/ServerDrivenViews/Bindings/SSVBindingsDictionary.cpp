/*
 * Stores named values, looks up missing names through the chain of parents, and passes change
 * notices down that chain, so that an observer of one dictionary also hears of writes in its
 * ancestors.
 */
#include "ServerDrivenViews/Bindings/SSVBindingsDictionary.h"

const Fields &SSVBindingsDictionary::fields() const
{
    static const Fields table = Object::fields().with({observable(contentsKey)});
    return table;
}

QVariant SSVBindingsDictionary::object(const QString &name) const
{
    for (const SSVBindingsDictionary *scope = this; scope; scope = scope->parent()) {
        if (const auto found = scope->dict_.constFind(name); found != scope->dict_.cend())
            return *found;
    }
    return {};
}

void SSVBindingsDictionary::set(const QString &name, const QVariant &value)
{
    if (value.isValid())
        dict_.insert(name, value);
    else
        dict_.remove(name);
    // Sent even if the value is the same as before.
    didChange(contentsKey);
}

void SSVBindingsDictionary::setParent(SSVBindingsDictionary *parent)
{
    if (parent_ == parent)
        return;
    for (const SSVBindingsDictionary *ancestor = parent; ancestor; ancestor = ancestor->parent()) {
        if (ancestor == this)
            return;
    }
    parent_ = parent;
    // Replaces the subscription to the former parent. Each dictionary on the chain forwards the
    // notice to its own observers.
    parentChanges_ = parent ? parent->observe(contentsKey, [this] { didChange(contentsKey); }) : Subscription();
    didChange(contentsKey);
}
