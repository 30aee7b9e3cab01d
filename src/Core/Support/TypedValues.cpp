/*
 * Reads typed fields from QVariantMap records. The strict getters go through objectForKey(), which
 * demands the exact type, and the number getters through numberForKey(), which converts. Both
 * report a value they can't use, then give nullopt or a default. The getters for legacy responses
 * build on valueOrArrayForKey(), which applies a rule to a lone value or to each element of a
 * list. valueAs() is the type test they share with the list getters, and it logs nothing itself.
 */
#include "Core/Support/TypedValues.h"

#include "Core/Support/Dates/Dates.h"
#include "Core/Tracking/EventLog.h"
#include "FoundationExtensions/Sequences.h"

static void reportUnexpectedType(const QVariantMap &values, const QString &key, const char *expected)
{
    const QVariant value = values.value(key);
    // An absent or null field is not a mismatch, so it isn't reported.
    if (isNullValue(value))
        return;
    // Don't log the value: it may be a name or password.
    EventLog::skrell("unexpected_type_for_node", SkrellType::Error,
                     {{"field_name", key}, {"expected", expected}, {"found", value.typeName()}});
}

// Names the expected type in the log event. The last branch takes whatever isn't listed, so a new
// type for objectForKey() needs a branch of its own.
template <class T>
static const char *typeName()
{
    if constexpr (std::is_same_v<T, QString>)
        return "NSString";
    else if constexpr (std::is_same_v<T, QVariantMap>)
        return "NSDictionary";
    else if constexpr (std::is_same_v<T, QVariantList>)
        return "NSArray";
    else
        return "NSDate";
}

// Compares types without converting: the number 5 doesn't pass as a QString. A QStringList does
// pass as a QVariantList, because value() turns it into a list of strings.
template <class T>
static std::optional<T> valueAs(const QVariant &value)
{
    const bool isKind = value.metaType() == QMetaType::fromType<T>()
        || (std::is_same_v<T, QVariantList> && value.typeId() == QMetaType::QStringList);
    return isKind ? std::optional(value.value<T>()) : std::nullopt;
}

template <class T>
std::optional<T> objectForKey(const QVariantMap &values, const QString &key)
{
    auto value = valueAs<T>(values.value(key));
    if (!value)
        reportUnexpectedType(values, key, typeName<T>());
    return value;
}

// The template's body is visible only here, so each type that callers use needs an instantiation.
template std::optional<QString> objectForKey(const QVariantMap &, const QString &);
template std::optional<QVariantMap> objectForKey(const QVariantMap &, const QString &);
template std::optional<QVariantList> objectForKey(const QVariantMap &, const QString &);
template std::optional<QDateTime> objectForKey(const QVariantMap &, const QString &);

QString stringForKey(const QVariantMap &values, const QString &key)
{
    return objectForKey<QString>(values, key).value_or(QString());
}

QVariantMap dictionaryForKey(const QVariantMap &values, const QString &key)
{
    return objectForKey<QVariantMap>(values, key).value_or(QVariantMap());
}

QVariantList arrayForKey(const QVariantMap &values, const QString &key)
{
    return objectForKey<QVariantList>(values, key).value_or(QVariantList());
}

QDateTime dateForKey(const QVariantMap &values, const QString &key)
{
    return objectForKey<QDateTime>(values, key).value_or(QDateTime());
}

// A field that isn't a list is reported, but unsuitable elements are dropped silently. A list of a
// map and the number 3 gives one map, so positions can shift.
QList<QVariantMap> arrayOfDictsForKey(const QVariantMap &values, const QString &key)
{
    return mapped(arrayForKey(values, key), valueAs<QVariantMap>);
}

QStringList arrayOfStringsForKey(const QVariantMap &values, const QString &key)
{
    return mapped(arrayForKey(values, key), valueAs<QString>);
}

// The conversion's name is logged as the expected type. Missing and unconvertible values both give
// nullopt, but only the latter are reported.
template <class T>
static std::optional<T> numberForKey(const QVariantMap &values, const QString &key, const char *conversion)
{
    const auto number = numberValue<T>(values.value(key));
    if (!number)
        reportUnexpectedType(values, key, conversion);
    return number;
}

std::optional<bool> boolNumberForKey(const QVariantMap &values, const QString &key)
{
    return numberForKey<bool>(values, key, "boolValue");
}

std::optional<qint64> longLongNumberForKey(const QVariantMap &values, const QString &key)
{
    return numberForKey<qint64>(values, key, "longLongValue");
}

std::optional<double> doubleNumberForKey(const QVariantMap &values, const QString &key)
{
    return numberForKey<double>(values, key, "doubleValue");
}

bool boolForKey(const QVariantMap &values, const QString &key)
{
    return boolNumberForKey(values, key).value_or(false);
}

int intForKey(const QVariantMap &values, const QString &key)
{
    return numberForKey<int>(values, key, "intValue").value_or(0);
}

qint64 longLongForKey(const QVariantMap &values, const QString &key)
{
    return longLongNumberForKey(values, key).value_or(0);
}

float floatForKey(const QVariantMap &values, const QString &key)
{
    return numberForKey<float>(values, key, "floatValue").value_or(0);
}

double doubleForKey(const QVariantMap &values, const QString &key)
{
    return doubleNumberForKey(values, key).value_or(0);
}

QString stringRepresentationForKey(const QVariantMap &values, const QString &key)
{
    return stringValue(values.value(key));
}

std::optional<QList<QVariantMap>> arrayOfDictsOrSingleDictForKey(const QVariantMap &values, const QString &key)
{
    const QVariant value = values.value(key);
    if (const auto list = valueAs<QVariantList>(value))
        return mapped(*list, valueAs<QVariantMap>);
    if (const auto single = valueAs<QVariantMap>(value))
        return QList{*single};
    // An absent value also converts to empty text, so isText() is needed to tell it from an empty
    // string.
    const bool isEmptyText = isText(value) && value.toString().isEmpty();
    return isEmptyText ? std::optional(QList<QVariantMap>()) : std::nullopt;
}

// Without a rule, [null, 7] gives 7, [7, 8] stays a list and [null] gives an empty list, whereas a
// null field gives a null value. Callers can't tell 7 from [7].
QVariant valueOrArrayForKey(const QVariantMap &values, const QString &key, const ElementRule &rule)
{
    const QVariant value = values.value(key);
    const auto ruled = [&rule](const QVariant &element) { return rule ? rule(element) : element; };
    if (isNullValue(value))
        return {};
    const auto elements = valueAs<QVariantList>(value);
    if (!elements)
        return ruled(value);
    const QVariantList results = filtered(mapped(*elements, ruled), std::not_fn(isNullValue));
    return results.size() == 1 ? results.first() : QVariant(results);
}

QVariant numberOrArrayForKey(const QVariantMap &values, const QString &key)
{
    // An element without a number becomes 0 instead of null, so it isn't skipped: ["3", "x"] gives
    // [3, 0]. A null field never reaches this rule and stays null.
    return valueOrArrayForKey(values, key, [](const QVariant &element) -> QVariant {
        const auto number = numberValue<double>(element);
        return number ? QVariant(*number) : QVariant(0);
    });
}

// Elements that aren't text are dropped silently. Text that can't be parsed is dropped too, but
// logged with the field's name. The parser is a plain function pointer, so the lambdas passed in
// can't capture anything.
static QVariant momentOrArrayForKey(const QVariantMap &values, const QString &key, QVariant (*parse)(const QString &),
                                    const char *eventWhenUnreadable)
{
    return valueOrArrayForKey(values, key, [&](const QVariant &element) -> QVariant {
        if (!isText(element))
            return {};
        const QVariant moment = parse(element.toString());
        if (!moment.isValid())
            EventLog::skrell(eventWhenUnreadable, SkrellType::Error, {{"field_name", key}});
        return moment;
    });
}

QVariant dateOrArrayForKey(const QVariantMap &values, const QString &key)
{
    const auto parse = [](const QString &text) {
        const QDate date = QDate::fromString(text, "yyyy-MM-dd");
        // A QVariant holding an invalid QDate is itself valid, so without this replacement
        // February 30 would pass the isValid() check in momentOrArrayForKey().
        return date.isValid() ? QVariant(date) : QVariant();
    };
    return momentOrArrayForKey(values, key, parse, "field_not_date_in_node");
}

QVariant dateTimeOrArrayForKey(const QVariantMap &values, const QString &key)
{
    const auto parse = [](const QString &text) {
        const QDateTime moment = dateFromJSONString(text);
        // An invalid QDateTime is replaced for the same reason as the date in dateOrArrayForKey().
        return moment.isValid() ? QVariant(moment) : QVariant();
    };
    return momentOrArrayForKey(values, key, parse, "field_not_datetime_in_node");
}

// The reader is called with exactly two arguments, so valueOrArrayForKey(), despite its default
// rule, must be wrapped in a lambda.
QVariantMap resultsForKeys(const QVariantMap &values, const QStringList &keys,
                           const std::function<QVariant(const QVariantMap &, const QString &)> &reader)
{
    QVariantMap results;
    for (const QString &key : keys) {
        if (const QVariant result = reader(values, key); !isNullValue(result))
            results.insert(key, result);
    }
    return results;
}
