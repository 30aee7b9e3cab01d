#pragma once

#include "servers/Methods/ServerCall.h"

// Sends a push to the devices that are registered for the account. The payload has the system's "aps" and what the
// application reads.
void sendPush(qint64 accountID, const QVariantMap &payload, World &world);
