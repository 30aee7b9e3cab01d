#pragma once

#include "Core/Networking/Requests/MyReservations/RZKGetMyResvanaRequestConfig.h"
#include "Core/Networking/Requests/MyReservations/RZKGetMyResvanasRequestConfig.h"

// These ask for everything that the reservation screens show.

RZKGetMyResvanaRequestConfig requestForResvanas(const QStringList &numbers, const QStringList &pins);
// An empty token asks for the first page.
RZKGetMyResvanasRequestConfig requestForAccountResvanas(const QString &paginationToken);
