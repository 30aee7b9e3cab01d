/*
 * Moves argument values between the typed members of a request, as described by its field table,
 * and the name-to-value maps that are sent. Setters look a name up in the table and fall back to
 * the base class for untyped arguments. requisites() merges both kinds, and the GET and POST
 * variants divide them with the help of parametersForPost. Since requisites() is built anew from
 * the members, later changes to them show up in the next call.
 */
#include "Kernio/RZKXMLRequestConfig.h"

#include "FoundationExtensions/DynamicValue.h"
#include "Kernio/RZKURLEncode.h"

#include <QDate>

#include <array>

namespace {

template <class... Number>
std::array<QVariant, sizeof...(Number)> unsetNumbers()
{
    return {QVariant::fromValue(Number(unset))...};
}

// The "unset" sentinel for a numeric member.
QVariant unsetValue(const QVariant &member)
{
    // One sentinel for each type, found by type id: false for bool, 127 for qint8, 255 for quint8.
    static const auto numbers =
        unsetNumbers<bool, qint8, quint8, qint16, quint16, qint32, quint32, qint64, quint64, float, double>();
    const auto number = std::ranges::find(numbers, member.typeId(), &QVariant::typeId);
    return number == numbers.end() ? QVariant() : *number;
}

bool isEmptyList(const QVariant &value)
{
    return !isText(value) && value.canConvert<QVariantList>() && value.toList().isEmpty();
}

// An optional counts as set whenever it holds something, even an empty list or a maximum number.
// Otherwise 0 is sent for a quint8 but 255 is not.
bool isSet(const Field &argument, const QVariant &member)
{
    if (argument.type.isOptional)
        return member.isValid();
    switch (member.typeId()) {
    case QMetaType::QString: return !member.toString().isNull();
    case QMetaType::QDate: return member.toDate().isValid();
    case QMetaType::QDateTime: return member.toDateTime().isValid();
    case QMetaType::QVariantMap: return !member.toMap().isEmpty();
    default: break;
    }
    if (const QVariant none = unsetValue(member); none.isValid())
        return member != none;
    return !isNullValue(member) && !isEmptyList(member);
}

// "hotelIds" is the member for "hotel_ids".
QString memberName(const Field &argument)
{
    QString name = argument.key;
    // Each pass drops one underscore and raises the letter after it: "_i" in "hotel_ids" becomes
    // "I".
    for (qsizetype end; (end = name.indexOf(u'_')) >= 0;)
        name.replace(end, 2, name.mid(end + 1, 1).toUpper());
    return name;
}

} // namespace

const Field *RZKXMLRequestConfig::argument(const QString &name) const
{
    const std::span<const Field> arguments = fields().all();
    const auto found = std::ranges::find_if(
        arguments, [&](const Field &argument) { return name == argument.key || name == memberName(argument); });
    return found == arguments.end() ? nullptr : &*found;
}

QVariant RZKXMLRequestConfig::objectForKeyedSubscript(const QString &name) const
{
    const Field *argument = this->argument(name);
    return argument ? argument->read(*this) : valueForRequisite(name);
}

void RZKXMLRequestConfig::setObject(const QVariant &value, const QString &name)
{
    const Field *argument = this->argument(name);
    if (!argument)
        return setValueForRequisite(value, name);
    // Null resets the member to its sentinel. Once the member takes a value, null replaces any
    // untyped one under that key; a rejected value, or an empty list that isSet() may skip, is
    // handed to the base class.
    const bool isTaken = argument->write(*this, isNullValue(value) ? unsetValue(argument->read(*this)) : value);
    setValueForRequisite(isTaken && !isEmptyList(value) ? QVariant() : value, argument->key);
}

void RZKXMLRequestConfig::setParameters(const QVariantMap &parameters)
{
    for (const auto &[name, parameter] : parameters.asKeyValueRange())
        setObject(parameter, name);
}

QVariantMap RZKXMLRequestConfig::requisites() const
{
    QVariantMap requisites = jsonEncodable(RZKRequisition::requisites()).toMap();
    for (const Field &argument : fields().all()) {
        // Inserted after the untyped arguments, so a set member wins over one with the same key.
        if (const QVariant value = argument.read(*this); isSet(argument, value))
            requisites.insert(argument.key, jsonEncodable(value));
    }
    return requisites;
}

QSet<QString> RZKXMLRequestConfig::argumentsForPost() const
{
    QSet<QString> names = parametersForPost;
    // requisites() uses server names for members, so "hotelIds" must also bring in "hotel_ids".
    for (const QString &name : parametersForPost) {
        if (const Field *argument = this->argument(name))
            names.insert(argument->key);
    }
    return names;
}

QVariantMap RZKXMLRequestConfig::requisitesForGet() const
{
    QVariantMap forGet = RZKRequisition::requisitesForGet();
    for (const QString &name : argumentsForPost())
        forGet.remove(name);
    return forGet;
}

QVariantMap RZKXMLRequestConfig::requisitesForPost() const
{
    if (HTTPMethod() == RZKHTTPMethod::POST)
        return requisites();
    QVariantMap forPost;
    if (!parametersForPost.isEmpty()) {
        const QVariantMap requisites = this->requisites();
        for (const QString &name : argumentsForPost()) {
            if (const auto argument = requisites.find(name); argument != requisites.end())
                forPost.insert(name, *argument);
        }
    }
    return forPost;
}

RZKRequestFormatter RZKXMLRequestConfig::requestFormatter() const
{
    return sendJSONFormattedRequest ? formatterForJSON : formatterForQueryKeyValue;
}

quint64 RZKXMLRequestConfig::aggregatedHash() const
{
    // The :: is needed because this method hides the free function.
    return ::aggregatedHash(requisites());
}
