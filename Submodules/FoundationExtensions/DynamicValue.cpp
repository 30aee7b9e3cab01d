#include "FoundationExtensions/DynamicValue.h"

#include <QDate>
#include <QLocale>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstring>
#include <limits>

bool isNothing(const QVariant &value)
{
    return !value.isValid() || value.typeId() == QMetaType::Nullptr;
}

bool isText(const QVariant &value)
{
    return value.typeId() == QMetaType::QString;
}

static bool isFloatingPoint(const QVariant &value)
{
    return value.typeId() == QMetaType::Double || value.typeId() == QMetaType::Float;
}

bool isNumber(const QVariant &value)
{
    switch (value.typeId()) {
    case QMetaType::Bool:
    case QMetaType::Short:
    case QMetaType::UShort:
    case QMetaType::Int:
    case QMetaType::UInt:
    case QMetaType::Long:
    case QMetaType::ULong:
    case QMetaType::LongLong:
    case QMetaType::ULongLong:
        return true;
    default:
        return isFloatingPoint(value);
    }
}

// The part of a text that reads as a number: white space and a plus sign are left out.
static std::string_view numberAtStart(const QByteArray &text, bool withFraction)
{
    const char *start = text.data();
    const char *const end = start + text.size();
    const auto digitsFrom = [end](const char *from) {
        return std::find_if(from, end, [](char c) { return c < '0' || c > '9'; });
    };
    if (start != end && *start == '+')
        ++start;
    const char *const digits = start != end && *start == '-' ? start + 1 : start;
    const char *stop = digitsFrom(digits);
    if (withFraction) {
        if (stop != end && *stop == '.' && (stop != digits || digitsFrom(stop + 1) != stop + 1))
            stop = digitsFrom(stop + 1);
        if (stop != digits && stop != end && (*stop == 'e' || *stop == 'E')) {
            const char *exponent = stop + 1;
            if (exponent != end && (*exponent == '-' || *exponent == '+'))
                ++exponent;
            if (const char *last = digitsFrom(exponent); last != exponent)
                stop = last;
        }
    }
    return stop == digits ? std::string_view() : std::string_view(start, stop);
}

template <class T>
static T textAsNumber(const QString &text)
{
    const QByteArray trimmed = QStringView(text).trimmed().toLatin1();
    const std::string_view number = numberAtStart(trimmed, std::is_floating_point_v<T>);
    if constexpr (std::is_same_v<T, bool>) {
        const bool isSigned = trimmed.startsWith('-') || trimmed.startsWith('+');
        const size_t first = std::string_view(trimmed).find_first_not_of('0', isSigned ? 1 : 0);
        return first != std::string_view::npos && std::strchr("YyTt123456789", trimmed[qsizetype(first)]);
    } else {
        using Limits = std::numeric_limits<T>;
        constexpr T most = Limits::has_infinity ? Limits::infinity() : Limits::max();
        constexpr T least = Limits::has_infinity ? -Limits::infinity() : Limits::min();
        T value = 0;
        const auto result = std::from_chars(number.data(), number.data() + number.size(), value);
        const bool isTooLarge = result.ec == std::errc::result_out_of_range && number.find("e-") == number.npos;
        return !isTooLarge ? value : number.starts_with('-') ? least : most;
    }
}

template <class T>
static T withinBounds(auto number)
{
    using Limits = std::numeric_limits<T>;
    if constexpr (std::is_floating_point_v<decltype(number)>) {
        if (std::isnan(number))
            return 0;
        // The largest integers have no exact floating form: the comparison is made with the power of two above them.
        if (number >= -double(Limits::min()))
            return Limits::max();
        return number <= double(Limits::min()) ? Limits::min() : T(number);
    } else {
        return std::in_range<T>(number) ? T(number) : std::cmp_less(number, 0) ? Limits::min() : Limits::max();
    }
}

template <class T>
std::optional<T> numberValue(const QVariant &value)
{
    if (isText(value))
        return textAsNumber<T>(value.toString());
    if (!isNumber(value))
        return std::nullopt;
    if constexpr (std::is_same_v<T, bool>)
        return value.toDouble() != 0;
    else if constexpr (std::is_floating_point_v<T>)
        return T(value.toDouble());
    else if (isFloatingPoint(value))
        return withinBounds<T>(value.toDouble());
    else if (value.typeId() == QMetaType::ULongLong || value.typeId() == QMetaType::ULong)
        return withinBounds<T>(value.toULongLong());
    else
        return withinBounds<T>(value.toLongLong());
}

template std::optional<bool> numberValue(const QVariant &);
template std::optional<int> numberValue(const QVariant &);
template std::optional<qint64> numberValue(const QVariant &);
template std::optional<float> numberValue(const QVariant &);
template std::optional<double> numberValue(const QVariant &);

QString stringValue(const QVariant &value)
{
    if (isText(value))
        return value.toString();
    if (!isNumber(value))
        return {};
    if (value.typeId() == QMetaType::Bool)
        return value.toBool() ? QStringLiteral("1") : QStringLiteral("0");
    if (!isFloatingPoint(value))
        return value.toString();
    const double number = value.toDouble();
    const double size = std::abs(number);
    const bool isLegibleInFull = size == 0 || (size >= 1e-6 && size < 1e17);
    return QString::number(number, isLegibleInFull ? 'f' : 'g', QLocale::FloatingPointShortest);
}

static QVariant replacingNulls(const QVariant &value, const QVariant &replacement);

static QVariantMap replacingNulls(const QVariantMap &values, const QVariant &replacement)
{
    QVariantMap replaced;
    for (auto entry = values.begin(); entry != values.end(); ++entry) {
        if (const QVariant value = replacingNulls(*entry, replacement); value.isValid())
            replaced.insert(replaced.end(), entry.key(), value);
    }
    return replaced;
}

static QVariantList replacingNulls(const QVariantList &values, const QVariant &replacement)
{
    QVariantList replaced;
    replaced.reserve(values.size());
    for (const QVariant &element : values) {
        if (QVariant value = replacingNulls(element, replacement); value.isValid())
            replaced.append(std::move(value));
    }
    return replaced;
}

static QVariant replacingNulls(const QVariant &value, const QVariant &replacement)
{
    if (isNothing(value))
        return replacement;
    if (value.typeId() == QMetaType::QVariantMap)
        return replacingNulls(value.toMap(), replacement);
    if (value.typeId() == QMetaType::QVariantList)
        return replacingNulls(value.toList(), replacement);
    return value;
}

QVariantMap withoutNulls(const QVariantMap &values)
{
    return replacingNulls(values, {});
}

QVariantList withoutNulls(const QVariantList &values)
{
    return replacingNulls(values, {});
}

QVariantMap withEmptyTextsForNulls(const QVariantMap &values)
{
    return replacingNulls(values, QString());
}

QVariantList withEmptyTextsForNulls(const QVariantList &values)
{
    return replacingNulls(values, QString());
}

// Qt's own hashes differ between machines and Qt releases.
static quint64 hashOfBytes(QByteArrayView bytes)
{
    quint64 hash = 14695981039346656037u;
    for (const char byte : bytes)
        hash = (hash ^ quint8(byte)) * 1099511628211u;
    return hash ^ (hash >> 32);
}

static quint64 hashOfText(const QString &text)
{
    return hashOfBytes(text.toUtf8());
}

quint64 aggregatedHash(const QVariant &value)
{
    quint64 hash = 0;
    switch (value.typeId()) {
    case QMetaType::QVariantList:
    case QMetaType::QStringList:
        for (const QVariant &element : value.toList())
            hash ^= aggregatedHash(element);
        return hash;
    case QMetaType::QVariantMap: {
        const QVariantMap entries = value.toMap();
        for (auto entry = entries.begin(); entry != entries.end(); ++entry)
            hash ^= hashOfText(entry.key()) ^ aggregatedHash(*entry);
        return hash;
    }
    case QMetaType::QDate:
        return hashOfText(value.toDate().toString(Qt::ISODate));
    case QMetaType::QDateTime:
        return hashOfText(value.toDateTime().toUTC().toString(Qt::ISODateWithMs));
    case QMetaType::QByteArray:
        return hashOfBytes(value.toByteArray());
    default:
        return hashOfText(isNumber(value) ? stringValue(value) : value.toString());
    }
}

void addOptionalKey(QVariantMap &arguments, const QString &key, const QVariant &value)
{
    if (!key.isEmpty() && !isNothing(value))
        arguments.insert(key, value);
}
