/*
 * Reads loosely typed values, such as those from decoded JSON, as numbers or texts, removes or
 * replaces nulls in nested trees, and hashes such trees. The conversions first sort a value by
 * type with isText() and isNumber(); what is neither gives no result instead of a default. The
 * null functions and the hash descend recursively through maps and lists.
 */
#include "FoundationExtensions/DynamicValue.h"

#include <QDateTime>
#include <QLocale>

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstring>
#include <limits>

// A null QString doesn't count as null here, because its QVariant is valid and has a text type.
bool isNullValue(const QVariant &value)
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
    case QMetaType::ULongLong: return true;
    default: return isFloatingPoint(value);
    }
}

// Reads the number at the start and ignores the rest: as an int, "12abc" gives 12, "3.9" gives 3,
// and "abc" or an empty text gives 0.
template <class T>
static T textAsNumber(const QString &text)
{
    const QByteArray trimmed = QStringView(text).trimmed().toLatin1();
    const bool isSigned = trimmed.startsWith('-') || trimmed.startsWith('+');
    const std::string_view unsignedText = std::string_view(trimmed).substr(isSigned ? 1 : 0);
    if constexpr (std::is_same_v<T, bool>) {
        const size_t first = unsignedText.find_first_not_of('0');
        // Judges the first character after a sign and zeros, so "Yes", "true" and "007" are true,
        // while "no", "000" and an empty text are false.
        return first != unsignedText.npos && std::strchr("YyTt123456789", unsignedText[first]);
    } else {
        // The standard library would read "inf" and "nan" too.
        if (unsignedText.find_first_of("0123456789.") != 0)
            return 0;
        using Limits = std::numeric_limits<T>;
        constexpr T most = Limits::has_infinity ? Limits::infinity() : Limits::max();
        constexpr T least = Limits::has_infinity ? -Limits::infinity() : Limits::min();
        T value = 0;
        // from_chars() accepts a minus but not a plus, so only a plus is skipped.
        const char *const first = trimmed.startsWith('+') ? unsignedText.data() : trimmed.data();
        const auto [end, error] = std::from_chars(first, trimmed.data() + trimmed.size(), value);
        if (error != std::errc::result_out_of_range)
            return value;
        // Floating-point types report overflow and underflow with the same error, and the
        // exponent's sign tells them apart: "1e-999" gives 0 and "-1e999" minus infinity. The
        // search starts at the second character to pass over a leading minus. An int read from
        // "99999999999" gets its maximum, 2147483647.
        const bool hasNegativeExponent = std::find(first + 1, end, '-') != end;
        return hasNegativeExponent ? 0 : trimmed.startsWith('-') ? least : most;
    }
}

static qint64 wholeNumber(const QVariant &value)
{
    constexpr qint64 most = std::numeric_limits<qint64>::max();
    if (isFloatingPoint(value)) {
        const double number = value.toDouble();
        if (std::isnan(number))
            return 0;
        // Limits are checked before the cast, which is undefined for values out of range. 2^63 is
        // exact as a double, whereas the largest qint64 isn't, hence the >=. Fractions are cut
        // off: -2.7 gives -2.
        return number >= 0x1p63 ? most : number < -0x1p63 ? std::numeric_limits<qint64>::min() : qint64(number);
    }
    const bool isUnsigned = value.typeId() == QMetaType::ULongLong || value.typeId() == QMetaType::ULong;
    // Compared while still unsigned, since larger values would turn negative when converted.
    return isUnsigned ? qint64(std::min(value.toULongLong(), quint64(most))) : value.toLongLong();
}

// Text always gives a value, if need be 0, while nulls, lists and maps give nullopt. Integers are
// clamped to the target type: 3000000000 as an int gives 2147483647.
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
    else
        return T(std::clamp<qint64>(wholeNumber(value), std::numeric_limits<T>::min(), std::numeric_limits<T>::max()));
}

// The template is defined in this source file, so other files can use it only with the types
// listed here.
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
    // Integers don't go through double, which would lose digits beyond 2^53.
    if (!isFloatingPoint(value))
        return value.toString();
    const double number = value.toDouble();
    const double size = std::abs(number);
    // 1e16 is written out in full, while 1e17 becomes "1e+17". NaN and infinity fail the
    // comparisons and use 'g' too.
    const bool usesFixedNotation = size == 0 || (size >= 1e-6 && size < 1e17);
    return QString::number(number, usesFixedNotation ? 'f' : 'g', QLocale::FloatingPointShortest);
}

// Most trees contain no nulls and don't need rebuilding.
static bool holdsNulls(const QVariant &value)
{
    const auto areInside = [](const auto &values) { return std::ranges::any_of(values, holdsNulls); };
    if (value.typeId() == QMetaType::QVariantMap)
        return areInside(value.toMap());
    if (value.typeId() == QMetaType::QVariantList)
        return areInside(value.toList());
    return isNullValue(value);
}

static QVariant replacingNulls(const QVariant &value, const QVariant &replacement);

static QVariantMap replacingNulls(const QVariantMap &values, const QVariant &replacement)
{
    QVariantMap replaced;
    for (const auto &[key, entry] : values.asKeyValueRange()) {
        // An invalid replacement means removal. In a list this moves later elements up: [1, null,
        // 3] becomes [1, 3].
        if (const QVariant value = replacingNulls(entry, replacement); value.isValid())
            replaced.insert(replaced.end(), key, value);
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
    if (isNullValue(value))
        return replacement;
    if (!holdsNulls(value))
        return value;
    // A value that holds nulls without being null itself is a map or a list, so anything but a map
    // can be read as a list.
    return value.typeId() == QMetaType::QVariantMap ? QVariant(replacingNulls(value.toMap(), replacement))
                                                    : replacingNulls(value.toList(), replacement);
}

QVariantMap withoutNulls(const QVariantMap &values)
{
    // Wrapping the map in a QVariant picks the overload that returns trees without nulls
    // unchanged. Emptied containers stay: {"a": {"b": null}} becomes {"a": {}}.
    return replacingNulls(QVariant(values), {}).toMap();
}

QVariantList withoutNulls(const QVariantList &values)
{
    return replacingNulls(QVariant(values), {}).toList();
}

QVariantMap withEmptyTextsForNulls(const QVariantMap &values)
{
    // A QVariant holding QString() is valid, so keys are kept, and list elements keep their
    // positions.
    return replacingNulls(QVariant(values), QString()).toMap();
}

QVariantList withEmptyTextsForNulls(const QVariantList &values)
{
    return replacingNulls(QVariant(values), QString()).toList();
}

// Qt's own hashes differ between machines and Qt releases.
static quint64 hashOfBytes(QByteArrayView bytes)
{
    quint64 hash = 14695981039346656037u;
    // The cast matters for bytes above 127: char is signed on some platforms, and sign extension
    // would change the hash there.
    for (const char byte : bytes)
        hash = (hash ^ quint8(byte)) * 1099511628211u;
    return hash ^ (hash >> 32);
}

static quint64 hashOfText(const QString &text)
{
    return hashOfBytes(text.toUtf8());
}

// Parts are combined by XOR, so order doesn't count and equal elements cancel in pairs: ["a", "a"]
// gives 0, like an empty list. Likewise {a: 1, b: 2} and {a: 2, b: 1} have the same hash.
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
        for (const auto &[key, entry] : entries.asKeyValueRange())
            hash ^= hashOfText(key) ^ aggregatedHash(entry);
        return hash;
    }
    // Converted to UTC so that the same instant in different time zones gets the same hash.
    case QMetaType::QDateTime: return hashOfText(value.toDateTime().toUTC().toString(Qt::ISODateWithMs));
    case QMetaType::QByteArray: return hashOfBytes(value.toByteArray());
    // Numbers are hashed as text, so 1, 1.0, true and "1" are all equal here.
    default: return hashOfText(isNumber(value) ? stringValue(value) : value.toString());
    }
}

void addOptionalKey(QVariantMap &arguments, const QString &key, const QVariant &value)
{
    // A null leaves an existing entry for the key as it is.
    if (!key.isEmpty() && !isNullValue(value))
        arguments.insert(key, value);
}
