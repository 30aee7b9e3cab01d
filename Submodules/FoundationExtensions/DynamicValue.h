#pragma once

#include <QVariant>

#include <optional>

// Server responses, saved records and event data are QVariant trees of strings, numbers (including bools), dates, data,
// lists and maps. An invalid QVariant and JSON null both count as null.

bool isNullValue(const QVariant &value);
bool isText(const QVariant &value);
bool isNumber(const QVariant &value);

// Converts a number or string to bool, int, qint64, float or double; nullopt for other types. Fractions are truncated,
// a string's numeric prefix is parsed ("12abc" is 12, "abc" is 0), and out-of-range values are clamped.
template <class T>
std::optional<T> numberValue(const QVariant &value);

// A string unchanged, a number in decimal notation; null for other types.
QString stringValue(const QVariant &value);

// Recursive.
QVariantMap withoutNulls(const QVariantMap &values);
QVariantList withoutNulls(const QVariantList &values);
QVariantMap withEmptyTextsForNulls(const QVariantMap &values);
QVariantList withEmptyTextsForNulls(const QVariantList &values);

// Independent of element order and stable across launches. Equal elements cancel out, so collisions are common: use it
// for lookup, then compare the values.
quint64 aggregatedHash(const QVariant &value);

// Adds the argument unless the value is null.
void addOptionalKey(QVariantMap &arguments, const QString &key, const QVariant &value);
