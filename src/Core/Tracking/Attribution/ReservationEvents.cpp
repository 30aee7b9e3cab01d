/*
 * Both functions turn the reservation number and city into event data with eventDataOfResvana
 * before logging, and only the one without an error accepts further data to include.
 */
#include "Core/Tracking/Attribution/ReservationEvents.h"

#include "Core/Support/ResvanaEvents.h"
#include "Core/Tracking/EventLog.h"

void skrellForReservation(const QString &message, const QString &resvanaNumber, qint64 cityUFI, const QVariantMap &data)
{
    EventLog::skrell(message, eventDataOfResvana(resvanaNumber, cityUFI, data));
}

void skrellForReservation(const QString &message, const Error &error, const QString &resvanaNumber, qint64 cityUFI)
{
    EventLog::skrell(message, error, eventDataOfResvana(resvanaNumber, cityUFI));
}
