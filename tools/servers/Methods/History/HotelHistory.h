#pragma once

#include "servers/Methods/ServerCall.h"

// Applies an event of the event log to the favourite or viewed properties of the account whose token it carries. Other
// events are ignored.
void applyCloudEvent(const QString &message, const QVariantMap &data, qint64 epoch, World &world);
