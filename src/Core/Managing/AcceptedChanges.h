#pragma once

#include "Core/Networking/ReservationCalls/ResvanaChangeRequests.h"

#include <QVariantMap>

class RZCompletedResvana;

// Makes the changes that the server has accepted in the saved form of a reservation, for as long as it can't be
// downloaded again. Prices are in the property's currency. Call recordRoomIDs() first, because the record of a new
// reservation has none before its first download.
void recordRoomIDs(QVariantMap &record, const RZCompletedResvana &resvana);
void recordDates(QVariantMap &record, QDate checkIn, QDate checkOut, double totalPrice);
void recordRoomDetails(QVariantMap &record, const QString &roomID, const RoomGuestDetails &details, double price);
// Of the rooms that are cancelled in `resvana`, with their fees.
void recordCancellations(QVariantMap &record, const RZCompletedResvana &resvana);
