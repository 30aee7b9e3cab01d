#pragma once

#include "Platform/Foundation/Fields.h"

class UIView;

// A property that a layout may set or bind: one that is added to the view's class below, or else a writable field of
// the view that isn't secret. Null if there is none.
const Field *findLayoutAttribute(const UIView &view, std::string_view name);

// The attributes that layouts have on a view class in addition to its fields, or in place of them.
struct SSVAttributeTable
{
    bool (*appliesTo)(const UIView &);
    Fields attributes;

    template <class View>
    static SSVAttributeTable of(std::vector<Field> attributes)
    {
        return {[](const UIView &view) { return dynamic_cast<const View *>(&view) != nullptr; },
                Fields().with(std::move(attributes))};
    }
};

// Later tables take precedence.
void addLayoutAttributes(SSVAttributeTable table);

// An attribute that passes a T to `set`. A text, colour, font or image of another type is refused, not converted.
template <class View, class T, class Set>
Field layoutAttribute(std::string_view name, Set set)
{
    // Reading gives only the type, by which the layout reader interprets the JSON value.
    const auto read = [](const Object &) { return FieldValue<T>::toVariant(T{}); };
    const auto write = [set](Object &view, const QVariant &value) {
        T converted{};
        if (!std::is_arithmetic_v<T> && value.isValid() && value.metaType() != QMetaType::fromType<T>())
            return false;
        if (!FieldValue<T>::fromVariant(value, converted))
            return false;
        std::invoke(set, static_cast<View &>(view), converted);
        return true;
    };
    return {name, fieldType<T>, read, write, {}};
}

// An enumeration, written as one of the words.
template <class View, class Enum>
Field wordAttribute(std::string_view name, void (View::*set)(Enum), QHash<QString, std::type_identity_t<Enum>> words)
{
    const auto write = [set, words](Object &view, const QVariant &value) {
        const auto found = words.constFind(value.toString());
        if (found != words.cend())
            (static_cast<View &>(view).*set)(*found);
        return found != words.cend();
    };
    return {name, fieldType<QString>, [](const Object &) { return QVariant(QString()); }, write, {}};
}
