#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/StoredTable.h"

// What an account wants to be notified of.
QVariantList notificationSettings(const ServerCall &call, World &world, qint64 accountID);
// Each change is "type::1" or, for the reminder of a reservation, "free_cancellation::number::1". Returns false if one
// is unknown.
bool changeNotificationSettings(const QStringList &changes, World &world, qint64 accountID);
// Whether the account wants notifications of this type, such as "messages".
bool wantsNotifications(const QString &type, World &world, qint64 accountID);
// By reservation number: 1 if the user wants the reminder, 0 if not, and -1 if there is none. Reservations of others
// are missing.
QVariantMap cancellationReminders(const QStringList &numbers, World &world, qint64 accountID);
// The reservations whose free cancellation ends in at most three days, with that day, if the user wants the reminder.
std::vector<std::pair<StoredRecord, QDate>> dueCancellationReminders(World &world, qint64 accountID);
// The earliest last day of a room's free cancellation that is at least so many days ahead at the property. Invalid if
// there is none.
QDate endOfFreeCancellation(const StoredRecord &reservation, int daysAhead, World &world);
