#pragma once

#include <QVariant>

// Arguments travel as texts, in an address or a form, or as JSON. A day is "yyyy-MM-dd" either way; a moment is the day
// on which it falls in GMT.

// A flag is 1 or 0, a list its elements with commas between them, a map its JSON.
QString stringRepresentation(const QVariant &value);

// What JSON can hold: a list stays a list.
QVariant jsonEncodable(const QVariant &value);
// Nothing when the value holds what JSON has no form for.
std::optional<QByteArray> jsonData(const QVariantMap &values);
