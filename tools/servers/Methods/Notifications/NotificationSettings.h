#pragma once

#include "servers/Methods/ServerCall.h"

// What an account wants to be notified of, in groups.
QVariantList notificationSettings(const ServerCall &call, World &world, qint64 accountID);
// Each change is "type::1" or, for the reminder of a reservation, "free_cancellation::number::1". Returns false if one
// is unknown.
bool changeNotificationSettings(const QStringList &changes, World &world, qint64 accountID);
// By reservation number: 1 if the user wants the reminder, 0 if not, and -1 if there is none. Reservations of others
// are missing.
QVariantMap cancellationReminders(const QStringList &numbers, World &world, qint64 accountID);
