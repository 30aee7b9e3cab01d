#pragma once

#include <QVariant>

#include <optional>

// Server answers, saved records and event data are trees of QVariant: texts, numbers (flags among them), dates, data,
// lists and maps. Nothing is said by an absent value or by JSON's null.

bool isNullValue(const QVariant &value);
bool isText(const QVariant &value);
bool isNumber(const QVariant &value);

// What a number or a text says as a bool, int, qint64, float or double; nothing for other kinds. Fractions are cut off,
// a text is read as far as it is a number ("12abc" is 12, "abc" is 0), and what is out of range becomes the nearest
// bound.
template <class T>
std::optional<T> numberValue(const QVariant &value);

// A text as it is, a number in plain digits; null for other kinds.
QString stringValue(const QVariant &value);

// At every depth.
QVariantMap withoutNulls(const QVariantMap &values);
QVariantList withoutNulls(const QVariantList &values);
QVariantMap withEmptyTextsForNulls(const QVariantMap &values);
QVariantList withEmptyTextsForNulls(const QVariantList &values);

// The same for equal values, in any order of the elements, and from one run of the application to the next. Equal
// parts cancel each other out: it names a place to look, and only comparing tells whether two values are equal.
quint64 aggregatedHash(const QVariant &value);

// Takes up a request's argument when there is one.
void addOptionalKey(QVariantMap &arguments, const QString &key, const QVariant &value);
