#pragma once

#include <QVariantMap>

#include <optional>

struct RZKRequestBody
{
    const char *contentType = nullptr;
    QByteArray data = {};
};

// Writes the arguments that travel in a body. Nothing when they can't be written in its form.
using RZKRequestFormatter = std::optional<RZKRequestBody> (*)(const QVariantMap &arguments);

std::optional<RZKRequestBody> formatterForJSON(const QVariantMap &arguments);
std::optional<RZKRequestBody> formatterForQueryKeyValue(const QVariantMap &arguments);

// What a form and the query of an address look like.
QByteArray queryData(const QVariantMap &arguments);
