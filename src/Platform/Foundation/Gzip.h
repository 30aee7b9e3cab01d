#pragma once

#include <QByteArray>

#include <optional>

QByteArray gzipped(const QByteArray &bytes);
// Nothing when the data is damaged, cut short or would grow beyond the limit.
std::optional<QByteArray> gunzipped(const QByteArray &bytes, qsizetype limit = 64 << 20);
