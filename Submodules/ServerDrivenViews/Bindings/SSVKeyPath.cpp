/*
 * Parses dotted paths and reads them from a dictionary. The first part names an object there; each
 * further key is applied to the value that the previous key gave, by way of a field, a tagged
 * subview, a map entry or a size. A step that finds nothing gives null, and the remaining keys are
 * applied to that null.
 */
#include "ServerDrivenViews/Bindings/SSVKeyPath.h"

#include "Platform/Text/AttributedString.h"
#include "Platform/Views/UIView.h"
#include "ServerDrivenViews/Bindings/SSVBindingsDictionary.h"

static bool isKey(const QString &key)
{
    // The ASCII test is needed because isLetterOrNumber also accepts letters and digits of other
    // scripts.
    const auto isKeyCharacter = [](QChar c) { return c.unicode() < 0x80 && (c.isLetterOrNumber() || c == u'_'); };
    return key == u"@count" || (!key.isEmpty() && std::ranges::all_of(key, isKeyCharacter));
}

std::optional<SSVKeyPath> SSVKeyPath::parse(const QString &text)
{
    constexpr qsizetype maximumKeys = 16;
    // Empty parts are kept, so "a..b" and an empty text contain an empty key and are refused. The
    // limit of 16 includes the bound name.
    const QStringList keys = text.split(u'.');
    if (keys.size() > maximumKeys || !std::ranges::all_of(keys, isKey))
        return {};
    SSVKeyPath path;
    path.name_ = keys.front();
    for (const QString &key : keys.sliced(1))
        path.keys_.push_back(key.toStdString());
    return path;
}

static QVariant valueOfObject(Object &object, const std::string &key)
{
    if (const Field *field = object.fields().find(key))
        return field->isSecret ? QVariant() : field->read(object);
    auto *view = dynamic_cast<UIView *>(&object);
    // A key that is no number converts to 0, which is why tag 0 can't be addressed.
    const int tag = QByteArray::fromStdString(key).toInt();
    UIView *tagged = view && tag != 0 ? view->viewWithTag(tag) : nullptr;
    return tagged ? QVariant::fromValue(tagged->shared_from_this()) : QVariant();
}

static QVariant valueForKey(const QVariant &value, const std::string &key)
{
    // Objects are handled completely here, so "@count" and "length" after an object are looked up
    // as field names.
    if (const auto object = value.value<std::shared_ptr<Object>>())
        return valueOfObject(*object, key);
    const bool isMap = value.typeId() == QMetaType::QVariantMap;
    // A missing list is empty and a missing text has no length, so that "rooms.@count == 0" needs no test for nil.
    if (key == "@count")
        return isMap ? value.toMap().size() : value.typeId() == QMetaType::QString ? 0 : value.toList().size();
    if (isMap)
        return value.toMap().value(QString::fromStdString(key));
    if (key != "length")
        return {};
    if (value.metaType() == QMetaType::fromType<AttributedString>())
        return value.value<AttributedString>().string().size();
    return value.toString().size();
}

QVariant SSVKeyPath::valueIn(const SSVBindingsDictionary &objects, size_t keyCount) const
{
    QVariant value = objects.object(name_);
    for (size_t i = 0; i < keyCount; ++i)
        value = valueForKey(value, keys_[i]);
    return value;
}
