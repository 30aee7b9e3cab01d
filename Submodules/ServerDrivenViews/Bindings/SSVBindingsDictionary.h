#pragma once

#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/Weak.h"

// The named objects that a component's bindings read. A name that it lacks is looked up in the parent.
class SSVBindingsDictionary : public Object
{
public:
    // The key that changes with every write, here or in an ancestor.
    static constexpr std::string_view contentsKey = "contents";

    const Fields &fields() const override;

    QVariant object(const QString &name) const;
    // Takes a value or a shared Object. Null removes the entry.
    template <class T>
    void set(const QString &name, const T &value)
    {
        set(name, FieldValue<T>::toVariant(value));
    }
    void set(const QString &name, const QVariant &value);
    void removeObjectForKey(const QString &name) { set(name, QVariant()); }
    // Without the parent's.
    QVariantList allValues() const { return dict_.values(); }

    SSVBindingsDictionary *parent() const { return parent_.get(); }
    // Ignored if it would make the dictionary its own ancestor.
    void setParent(SSVBindingsDictionary *parent);

private:
    QHash<QString, QVariant> dict_;
    Weak<SSVBindingsDictionary> parent_;
    Subscription parentChanges_;
};
