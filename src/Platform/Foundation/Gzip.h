#pragma once

#include <QByteArray>

#include <optional>

QByteArray gzipped(const QByteArray &bytes);
// Returns std::nullopt if the data is corrupt or truncated, or the result would exceed the limit.
std::optional<QByteArray> gunzipped(const QByteArray &bytes, qsizetype limit = 64 << 20);
