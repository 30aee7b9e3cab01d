#pragma once

#include "Platform/Foundation/Object.h"

#include <QDate>
#include <QDateTime>
#include <QUrl>

#include <optional>
#include <span>
#include <vector>

enum class FieldKind { Flag, Integer, Number, Text, Day, Moment, Address, Data, Object, List, Map, Other };

// Converts a member of type T to and from QVariant. Conversion from a variant of the wrong type fails.
template <class T>
struct FieldValue
{
    static constexpr FieldKind kind = std::is_same_v<T, bool>               ? FieldKind::Flag
        : std::is_integral_v<T> || std::is_enum_v<T>                        ? FieldKind::Integer
        : std::is_floating_point_v<T>                                       ? FieldKind::Number
        : std::is_same_v<T, QString>                                        ? FieldKind::Text
        : std::is_same_v<T, QDate>                                          ? FieldKind::Day
        : std::is_same_v<T, QDateTime>                                      ? FieldKind::Moment
        : std::is_same_v<T, QUrl>                                           ? FieldKind::Address
        : std::is_same_v<T, QByteArray>                                     ? FieldKind::Data
        : std::is_same_v<T, QVariantMap>                                    ? FieldKind::Map
        : std::is_same_v<T, QVariantList> || std::is_same_v<T, QStringList> ? FieldKind::List
                                                                            : FieldKind::Other;

    static QVariant toVariant(const T &value)
    {
        if constexpr (std::is_enum_v<T>)
            return QVariant::fromValue(qlonglong(value));
        else
            return QVariant::fromValue(value);
    }
    static bool fromVariant(const QVariant &from, T &to)
    {
        if (!from.isValid()) {
            to = T{};
            return true;
        }
        // Qt would silently truncate values that are out of range.
        if constexpr (std::is_integral_v<T> && !std::is_same_v<T, bool> && sizeof(T) < sizeof(qlonglong)) {
            if (!std::in_range<T>(from.toLongLong()))
                return false;
        }
        if constexpr (std::is_enum_v<T>) {
            if (!from.canConvert<qlonglong>())
                return false;
            to = T(from.toLongLong());
            return true;
        } else {
            QVariant converted = from;
            if (!converted.convert(QMetaType::fromType<T>()))
                return false;
            to = converted.value<T>();
            return true;
        }
    }
};

template <class T>
struct FieldValue<std::optional<T>>
{
    static constexpr FieldKind kind = FieldValue<T>::kind;
    static QVariant toVariant(const std::optional<T> &value)
    {
        return value ? FieldValue<T>::toVariant(*value) : QVariant();
    }
    static bool fromVariant(const QVariant &from, std::optional<T> &to)
    {
        if (!from.isValid()) {
            to.reset();
            return true;
        }
        T value{};
        if (!FieldValue<T>::fromVariant(from, value))
            return false;
        to = std::move(value);
        return true;
    }
};

template <std::derived_from<Object> T>
struct FieldValue<std::shared_ptr<T>>
{
    static constexpr FieldKind kind = FieldKind::Object;
    static QVariant toVariant(const std::shared_ptr<T> &value)
    {
        return value ? QVariant::fromValue(std::const_pointer_cast<Object>(std::shared_ptr<const Object>(value)))
                     : QVariant();
    }
    static bool fromVariant(const QVariant &from, std::shared_ptr<T> &to)
    {
        to = std::dynamic_pointer_cast<T>(from.value<std::shared_ptr<Object>>());
        return to || !from.isValid();
    }
};

template <class T>
    requires(!std::is_same_v<T, QVariant>)
struct FieldValue<QMap<QString, T>>
{
    static constexpr FieldKind kind = FieldKind::Map;
    static QVariant toVariant(const QMap<QString, T> &values)
    {
        QVariantMap map;
        for (auto entry = values.begin(); entry != values.end(); ++entry)
            map.insert(map.end(), entry.key(), FieldValue<T>::toVariant(*entry));
        return map;
    }
    static bool fromVariant(const QVariant &from, QMap<QString, T> &to)
    {
        if (from.isValid() && !from.canConvert<QVariantMap>())
            return false;
        QMap<QString, T> values;
        const QVariantMap map = from.toMap();
        for (auto entry = map.begin(); entry != map.end(); ++entry) {
            if (!FieldValue<T>::fromVariant(*entry, values[entry.key()]))
                return false;
        }
        to = std::move(values);
        return true;
    }
};

template <class T>
    requires(!std::is_same_v<T, QVariant>)
struct FieldValue<std::vector<T>>
{
    static constexpr FieldKind kind = FieldKind::List;
    static QVariant toVariant(const std::vector<T> &values)
    {
        QVariantList list;
        list.reserve(qsizetype(values.size()));
        for (const T &value : values)
            list.append(FieldValue<T>::toVariant(value));
        return list;
    }
    static bool fromVariant(const QVariant &from, std::vector<T> &to)
    {
        if (from.isValid() && !from.canConvert<QVariantList>())
            return false;
        std::vector<T> values;
        for (const QVariant &element : from.toList()) {
            T value{};
            if (!FieldValue<T>::fromVariant(element, value))
                return false;
            values.push_back(std::move(value));
        }
        to = std::move(values);
        return true;
    }
};

// Describes a member's type, for parsers.
struct FieldType
{
    FieldKind kind = FieldKind::Other;
    bool isOptional = false;                     // null is distinct from zero
    const FieldType *element = nullptr;          // for lists and maps
    std::shared_ptr<Object> (*make)() = nullptr; // creates an object of the member's class
};

template <class T>
inline constexpr FieldType fieldType{FieldValue<T>::kind};
template <class T>
inline constexpr FieldType fieldType<std::optional<T>>{FieldValue<T>::kind, true};
template <>
inline constexpr FieldType fieldType<QStringList>{FieldKind::List, false, &fieldType<QString>};
template <class T>
    requires(!std::is_same_v<T, QVariant>)
inline constexpr FieldType fieldType<std::vector<T>>{FieldKind::List, false, &fieldType<T>};
template <class T>
    requires(!std::is_same_v<T, QVariant>)
inline constexpr FieldType fieldType<QMap<QString, T>>{FieldKind::Map, false, &fieldType<T>};
template <std::derived_from<Object> T>
    requires std::default_initializable<std::remove_const_t<T>>
inline constexpr FieldType fieldType<std::shared_ptr<T>>{
    FieldKind::Object, false, nullptr,
    [] { return std::shared_ptr<Object>(std::make_shared<std::remove_const_t<T>>()); }};

struct Field
{
    std::string_view name;
    FieldType type;
    std::function<QVariant(const Object &)> read;
    std::function<bool(Object &, const QVariant &)> write;
    // The keys that this field's value depends on.
    std::vector<std::string_view> dependsOn;
    // Never logged, never part of an event.
    bool isSecret = false;
    // A response without this field is invalid.
    bool isRequired = false;
    // The setter notifies observers itself.
    bool notifiesInSetter = false;
    // The name as a QVariantMap key.
    QString key = QString::fromLatin1(name.data(), qsizetype(name.size()));

    Field secret() &&
    {
        isSecret = true;
        return std::move(*this);
    }
    Field required() &&
    {
        isRequired = true;
        return std::move(*this);
    }
};

// A data member.
template <class Class, class T>
    requires(!std::is_function_v<T>)
Field field(std::string_view name, T Class::*member)
{
    return {
        name,
        fieldType<T>,
        [member](const Object &object) { return FieldValue<T>::toVariant(static_cast<const Class &>(object).*member); },
        [member](Object &object, const QVariant &value) {
            return FieldValue<T>::fromVariant(value, static_cast<Class &>(object).*member);
        },
        {}};
}

// A computed value that changes whenever one of the named keys does.
template <class Class, class T>
Field derived(std::string_view name, T (Class::*getter)() const, std::vector<std::string_view> dependsOn = {})
{
    using Value = std::remove_cvref_t<T>;
    return {name,
            fieldType<Value>,
            [getter](const Object &object) {
                return FieldValue<Value>::toVariant((static_cast<const Class &>(object).*getter)());
            },
            {},
            std::move(dependsOn)};
}

// A key that can be observed but not read by key: the class announces it, and observers call its getters.
inline Field observable(std::string_view name)
{
    return {name, {}, [](const Object &) { return QVariant(); }, {}, {}};
}

// A value with a custom setter, which notifies observers itself.
template <class Class, class T, class Argument>
Field property(std::string_view name, T (Class::*getter)() const, void (Class::*setter)(Argument),
               std::vector<std::string_view> dependsOn = {})
{
    using Value = std::remove_cvref_t<T>;
    Field field = derived(name, getter, std::move(dependsOn));
    field.notifiesInSetter = true;
    field.write = [setter](Object &object, const QVariant &value) {
        Value converted{};
        if (!FieldValue<Value>::fromVariant(value, converted))
            return false;
        (static_cast<Class &>(object).*setter)(std::move(converted));
        return true;
    };
    return field;
}

// A class's field table: the inherited fields plus its own.
//
//     const Fields &Stay::fields() const
//     {
//         static const Fields table = Object::fields().with({
//             field("checkin", &Stay::checkin_),
//             field("numberOfNights", &Stay::numberOfNights_),
//             derived("checkout", &Stay::checkout, {"checkin", "numberOfNights"}),
//         });
//         return table;
//     }
class Fields
{
public:
    // A copy of this table with a subclass's fields added; they replace inherited fields of the same name.
    Fields with(std::vector<Field> own) const;

    const Field *find(std::string_view name) const;
    // Sorted by name, like a QVariantMap.
    std::span<const Field> all() const { return fields_; }
    // The key itself, followed by the keys that depend on it.
    std::vector<std::string_view> changedWith(std::string_view key) const;

private:
    std::vector<Field> fields_;
};
