#pragma once

#include "FoundationExtensions/DynamicValue.h"

#include <QDateTime>
#include <QStringList>
#include <QVariantMap>

#include <functional>

// Typed reading of server answers, saved records, notifications and database rows. No getter fails: what is absent,
// null or of another kind reads as empty, 0 or false. Another kind is also told to the event log, so that a field whose
// type changed on the server shows there.

// Where absent and empty differ; T is QString, QVariantMap, QVariantList or QDateTime.
template <class T>
std::optional<T> objectForKey(const QVariantMap &values, const QString &key);

QString stringForKey(const QVariantMap &values, const QString &key); // numbers aren't converted
QVariantMap dictionaryForKey(const QVariantMap &values, const QString &key);
QVariantList arrayForKey(const QVariantMap &values, const QString &key);
QDateTime dateForKey(const QVariantMap &values, const QString &key);

// Elements of another kind are left out.
QList<QVariantMap> arrayOfDictsForKey(const QVariantMap &values, const QString &key);
QStringList arrayOfStringsForKey(const QVariantMap &values, const QString &key);

// Numbers and texts, converted as numberValue() does.
bool boolForKey(const QVariantMap &values, const QString &key);
int intForKey(const QVariantMap &values, const QString &key);
qint64 longLongForKey(const QVariantMap &values, const QString &key);
float floatForKey(const QVariantMap &values, const QString &key);
double doubleForKey(const QVariantMap &values, const QString &key);
// Where absent and zero differ.
std::optional<bool> boolNumberForKey(const QVariantMap &values, const QString &key);
std::optional<qint64> longLongNumberForKey(const QVariantMap &values, const QString &key);
std::optional<double> doubleNumberForKey(const QVariantMap &values, const QString &key);

// These never tell the event log. A text, or a number as text:
QString stringRepresentationForKey(const QVariantMap &values, const QString &key);
// A list, or one entry that the server didn't wrap in a list; nothing when it is neither, nor the empty text that
// stands for an empty list.
std::optional<QList<QVariantMap>> arrayOfDictsOrSingleDictForKey(const QVariantMap &values, const QString &key);

// Readers of the older methods' answers, whose fields hold one value or a list of them: what the rule makes of each,
// without those it makes nothing of; a single result stands alone.
using ElementRule = std::function<QVariant(const QVariant &)>;
QVariant valueOrArrayForKey(const QVariantMap &values, const QString &key, const ElementRule &rule = {});
QVariant numberOrArrayForKey(const QVariantMap &values, const QString &key);
QVariant dateOrArrayForKey(const QVariantMap &values, const QString &key);     // QDate from "yyyy-MM-dd"
QVariant dateTimeOrArrayForKey(const QVariantMap &values, const QString &key); // UTC from "yyyy-MM-dd HH:mm:ss"
// One such reader for several keys; those that give nothing are left out.
QVariantMap resultsForKeys(const QVariantMap &values, const QStringList &keys,
                           const std::function<QVariant(const QVariantMap &, const QString &)> &reader);
