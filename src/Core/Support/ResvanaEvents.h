#pragma once

#include <QVariantMap>

// Event data for a reservation: the given values, the network type, and the reservation number and city if known.
//
//     EventLog::skrell("wayfinder_opened", eventDataOfResvana(resvana.id(), resvana.cityID()));
QVariantMap eventDataOfResvana(const QString &resvanaNumber, qint64 cityUFI, QVariantMap data = {});

// "no_connection", "wifi", "data" or "unknown". Main thread only.
QString connectionTypeName();
