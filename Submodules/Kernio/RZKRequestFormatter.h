#pragma once

#include <QVariantMap>

#include <optional>

struct RZKRequestBody
{
    const char *contentType = nullptr;
    QByteArray data = {};
};

// Serializes arguments into a request body. Returns nullopt if the format can't represent them.
using RZKRequestFormatter = std::optional<RZKRequestBody> (*)(const QVariantMap &arguments);

std::optional<RZKRequestBody> formatterForJSON(const QVariantMap &arguments);
std::optional<RZKRequestBody> formatterForQueryKeyValue(const QVariantMap &arguments);

// URL-encodes the arguments for a form body or query string.
QByteArray queryData(const QVariantMap &arguments);
