#pragma once

#include "Platform/Foundation/Fields.h"

#include <QJsonValue>

class Bundle;

// The largest magnitude of a number in a layout.
inline constexpr double SSVMaximumLength = 10000;

// Converts a layout's JSON value to an attribute's type. Nothing if it is no valid value of that type.
std::optional<QVariant> attributeValue(const QJsonValue &json, FieldKind kind, QMetaType type, const Bundle *images);
