#include "Kernio/RZKXMLRequestConfig.h"

#include "FoundationExtensions/DynamicValue.h"
#include "Kernio/RZKURLEncode.h"

#include <QDate>

namespace {

template <class... Number>
QVariant unsetNumber(int type)
{
    QVariant none;
    ((type == qMetaTypeId<Number>() && (none = QVariant::fromValue(Number(unset)), true)) || ...);
    return none;
}

// What a member holds while its argument isn't sent, if it is a number.
QVariant unsetValue(const QVariant &member)
{
    return unsetNumber<quint8, bool, qint64, quint64, float, double, qint32, quint32, qint8, qint16, quint16>(
        member.typeId());
}

bool isEmptyList(const QVariant &value)
{
    return !isText(value) && value.canConvert<QVariantList>() && value.toList().isEmpty();
}

bool isSet(const QVariant &member)
{
    switch (member.typeId()) {
    case QMetaType::QString: return !member.toString().isNull();
    case QMetaType::QDate: return member.toDate().isValid();
    case QMetaType::QDateTime: return member.toDateTime().isValid();
    case QMetaType::QVariantMap: return !member.toMap().isEmpty();
    default: break;
    }
    if (const QVariant none = unsetValue(member); none.isValid())
        return member != none;
    return !isNothing(member) && !isEmptyList(member);
}

// "hotelIds" is the member for "hotel_ids".
QString memberName(std::string_view argument)
{
    QString name;
    bool isWordStart = false;
    for (const char letter : argument) {
        if (letter != '_')
            name += isWordStart ? QChar(letter).toUpper() : QChar(letter);
        isWordStart = letter == '_';
    }
    return name;
}

QString keyOf(const Field &argument)
{
    return QString::fromLatin1(argument.name.data(), qsizetype(argument.name.size()));
}

} // namespace

const Field *RZKXMLRequestConfig::argument(const QString &name) const
{
    const std::span<const Field> arguments = fields().all();
    const auto found = std::ranges::find_if(arguments, [&](const Field &argument) {
        return name == keyOf(argument) || name == memberName(argument.name);
    });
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
    const bool isTaken = argument->write(*this, isNothing(value) ? unsetValue(argument->read(*this)) : value);
    setValueForRequisite(isTaken && !isEmptyList(value) ? QVariant() : value, keyOf(*argument));
}

void RZKXMLRequestConfig::setParameters(const QVariantMap &parameters)
{
    for (auto parameter = parameters.begin(); parameter != parameters.end(); ++parameter)
        setObject(*parameter, parameter.key());
}

QVariantMap RZKXMLRequestConfig::requisites() const
{
    QVariantMap requisites = jsonEncodable(RZKRequisition::requisites()).toMap();
    for (const Field &argument : fields().all()) {
        if (const QVariant value = argument.read(*this); isSet(value))
            requisites.insert(keyOf(argument), jsonEncodable(value));
    }
    return requisites;
}

QSet<QString> RZKXMLRequestConfig::argumentsForPost() const
{
    QSet<QString> names = parametersForPost;
    for (const QString &name : parametersForPost) {
        if (const Field *argument = this->argument(name))
            names.insert(keyOf(*argument));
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
    return ::aggregatedHash(requisites());
}
