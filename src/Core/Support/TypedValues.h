#pragma once

#include "FoundationExtensions/DynamicValue.h"

#include <QDateTime>
#include <QStringList>
#include <QVariantMap>

#include <functional>

// Typed getters for server responses, saved records, notifications and database rows. Missing, null or mistyped values
// give empty, 0 or false. Type mismatches are logged, which exposes fields whose type changed on the server.

// Where absent and empty differ; T is QString, QVariantMap, QVariantList or QDateTime.
template <class T>
std::optional<T> objectForKey(const QVariantMap &values, const QString &key);

QString stringForKey(const QVariantMap &values, const QString &key); // numbers aren't converted
QVariantMap dictionaryForKey(const QVariantMap &values, const QString &key);
QVariantList arrayForKey(const QVariantMap &values, const QString &key);
QDateTime dateForKey(const QVariantMap &values, const QString &key);

// Elements of other types are skipped.
QList<QVariantMap> arrayOfDictsForKey(const QVariantMap &values, const QString &key);
QStringList arrayOfStringsForKey(const QVariantMap &values, const QString &key);

// Accept numbers and strings, converted like numberValue().
bool boolForKey(const QVariantMap &values, const QString &key);
int intForKey(const QVariantMap &values, const QString &key);
qint64 longLongForKey(const QVariantMap &values, const QString &key);
float floatForKey(const QVariantMap &values, const QString &key);
double doubleForKey(const QVariantMap &values, const QString &key);
// Where absent and zero differ.
std::optional<bool> boolNumberForKey(const QVariantMap &values, const QString &key);
std::optional<qint64> longLongNumberForKey(const QVariantMap &values, const QString &key);
std::optional<double> doubleNumberForKey(const QVariantMap &values, const QString &key);

// These never log a mismatch. A string, or a number as a string:
QString stringRepresentationForKey(const QVariantMap &values, const QString &key);
// A list, or a single entry that the server didn't wrap in one. An empty string means an empty list; anything else
// gives nullopt.
std::optional<QList<QVariantMap>> arrayOfDictsOrSingleDictForKey(const QVariantMap &values, const QString &key);

// Getters for legacy responses, whose fields hold one value or a list. The rule converts each element; null results are
// skipped, and a single result is returned unwrapped.
using ElementRule = std::function<QVariant(const QVariant &)>;
QVariant valueOrArrayForKey(const QVariantMap &values, const QString &key, const ElementRule &rule = {});
QVariant numberOrArrayForKey(const QVariantMap &values, const QString &key);
QVariant dateOrArrayForKey(const QVariantMap &values, const QString &key);     // QDate from "yyyy-MM-dd"
QVariant dateTimeOrArrayForKey(const QVariantMap &values, const QString &key); // UTC from "yyyy-MM-dd HH:mm:ss"
// Applies one getter to several keys, skipping null results.
QVariantMap resultsForKeys(const QVariantMap &values, const QStringList &keys,
                           const std::function<QVariant(const QVariantMap &, const QString &)> &reader);
