#pragma once

#include <QString>

// For links and notifications, which know a reservation by its number and PIN. One that isn't stored is imported first,
// behind a loading sheet.

// Shows the confirmation over the list of reservations.
void openResvanaConfirmation(const QString &number, const QString &pin);
void openManageReservation(const QString &number, const QString &pin);
