#pragma once

#include "servers/Methods/ServerCall.h"

// Applies an event of the event log to the recent searches of the account whose token it carries. Other events are
// ignored.
void applySearchEvent(const QString &message, const QVariantMap &data, World &world);
