#pragma once

#include <QString>

class Error;
class RZCompletedResvana;

// Logs an event with the reservation's number and city and, if given, the result.
void logReservationEvent(const QString &event, const RZCompletedResvana &resvana, const QString &result = {});

// Reports a failed change to the analytics category that collects them.
void trackPostResvanaError(const QString &action, const QString &label = {});
void trackPostResvanaError(const QString &action, const Error &error);
