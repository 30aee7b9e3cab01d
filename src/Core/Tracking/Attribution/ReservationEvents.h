#pragma once

#include "Platform/Foundation/Error.h"

#include <QVariantMap>

// Events about a completed reservation. They carry its number and city, if known, and the connection type.
void skrellForReservation(const QString &message, const QString &resvanaNumber, qint64 cityUFI,
                          const QVariantMap &data = {});
void skrellForReservation(const QString &message, const Error &error, const QString &resvanaNumber, qint64 cityUFI);
