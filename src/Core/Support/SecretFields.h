#pragma once

#include <QVariant>

// Whether a field of this name holds something that only its owner may see: a password, a token, a PIN, card data.
bool holdsSecret(const QString &fieldName);

// The value of a field as logs and events may carry it.
QVariant withoutSecrets(const QString &fieldName, const QVariant &value);
