#pragma once

#include "Platform/Foundation/Error.h"

#include <functional>
#include <memory>

class RZCompletedResvana;

// For links and notifications, which know a reservation by its number and PIN. One that isn't stored is imported first,
// behind a loading sheet.

// Completes with null and an error if the import fails, and not at all if the user cancels it or signs out meanwhile.
using ReservationFound = std::function<void(const std::shared_ptr<RZCompletedResvana> &resvana, const Error &error)>;
void findReservation(const QString &number, const QString &pin, const ReservationFound &found);

// These close all other screens, and open theirs over the list of reservations.
void openResvanaConfirmation(const QString &number, const QString &pin);
void openManageReservation(const QString &number, const QString &pin);

// For what the user taps while they may be writing.
void openConfirmationAboveVisibleScreen(const QString &number, const QString &pin);
