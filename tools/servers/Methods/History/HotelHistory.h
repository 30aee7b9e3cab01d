#pragma once

#include "servers/Methods/ServerCall.h"

// Applies an event of the event log to the favourite or viewed properties of the account whose token it carries. Other
// events are ignored.
void applyHotelEvent(const QString &message, const QVariantMap &data, qint64 epoch, World &world);

// Does nothing unless the user is signed in.
void addSeenHotel(qint64 hotel, const ServerCall &call, World &world);
