/*
 * Reduces argument values to plain types that JSON can hold, then writes them as text or JSON.
 * jsonEncodable() does the reduction and recurses through lists and maps; stringRepresentation()
 * and jsonData() both build on it.
 */
#include "Kernio/RZKURLEncode.h"

#include "FoundationExtensions/DynamicValue.h"

#include <QDateTime>
#include <QJsonDocument>
#include <QJsonObject>

#include <charconv>
#include <cmath>

namespace {

// 52.37 as a float is 52.369998931884766 as a double.
double asWritten(float number)
{
    // Without a precision, to_chars writes the fewest digits that read back as the same float,
    // here "52.37".
    char digits[32];
    const char *const end = std::to_chars(digits, std::end(digits), number).ptr;
    double same = 0;
    std::from_chars(digits, end, same);
    return same;
}

QVariantList encodableList(const QVariantList &values)
{
    QVariantList encodable;
    encodable.reserve(values.size());
    for (const QVariant &value : values)
        encodable.append(jsonEncodable(value));
    return encodable;
}

QVariantMap encodableMap(const QVariantMap &values)
{
    QVariantMap encodable = values;
    for (QVariant &value : encodable)
        value = jsonEncodable(std::as_const(value));
    return encodable;
}

// Refuses NaN and infinity at any depth, since JSON has no number for them.
bool isWritable(const QVariant &value)
{
    switch (value.typeId()) {
    case QMetaType::QVariantList: return std::ranges::all_of(value.toList(), isWritable);
    case QMetaType::QVariantMap: return std::ranges::all_of(value.toMap(), isWritable);
    case QMetaType::Double: return std::isfinite(value.toDouble());
    default: return isNullValue(value) || isText(value) || isNumber(value);
    }
}

} // namespace

QVariant jsonEncodable(const QVariant &value)
{
    switch (value.typeId()) {
    case QMetaType::UChar:
    case QMetaType::SChar: return value.toInt();
    case QMetaType::Float: return asWritten(value.toFloat());
    // Converting to UTC first can shift the day: 00:30 on 2 May at +02:00 gives 1 May.
    case QMetaType::QDateTime: return value.toDateTime().toUTC().date().toString(Qt::ISODate);
    case QMetaType::QVariantMap: return encodableMap(value.toMap());
    default: break;
    }
    if (isNullValue(value) || isText(value) || isNumber(value))
        return value;
    // Lists are tried before strings, because a QStringList offers a conversion to QString as
    // well.
    if (value.canConvert<QVariantList>())
        return encodableList(value.toList());
    return value.canConvert<QString>() ? QVariant(value.toString()) : value;
}

QString stringRepresentation(const QVariant &value)
{
    const QVariant encodable = jsonEncodable(value);
    // jsonData() encodes the map itself, so it gets the raw value; a map it refuses becomes an
    // empty string.
    if (encodable.typeId() == QMetaType::QVariantMap)
        return QString::fromUtf8(jsonData(value.toMap()).value_or(QByteArray()));
    if (encodable.typeId() != QMetaType::QVariantList)
        return stringValue(encodable);
    QStringList elements;
    // Nested lists are flattened: 1 and the list 2, 3 give "1,2,3".
    for (const QVariant &element : encodable.toList())
        elements += stringRepresentation(element);
    return elements.join(u',');
}

std::optional<QByteArray> jsonData(const QVariantMap &values)
{
    const QVariantMap encodable = encodableMap(values);
    if (!isWritable(encodable))
        return {};
    return QJsonDocument(QJsonObject::fromVariantMap(encodable)).toJson(QJsonDocument::Compact);
}
