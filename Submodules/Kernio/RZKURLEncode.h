#pragma once

#include <QVariant>

// Serializes arguments as strings (for a URL or form) or as JSON. A date is "yyyy-MM-dd" in both; a timestamp becomes
// its date in GMT.

// A bool becomes 1 or 0, a list is comma-separated, a map becomes JSON.
QString stringRepresentation(const QVariant &value);

// Converts to JSON-compatible types; a list stays a list.
QVariant jsonEncodable(const QVariant &value);
// Returns nullopt if JSON can't represent the value.
std::optional<QByteArray> jsonData(const QVariantMap &values);
