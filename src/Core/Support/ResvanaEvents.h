#pragma once

#include <QVariantMap>

// Event data for a reservation: the given values, the network type, and the reservation number and city if known.
//
//     EventLog::skrell("wayfinder_opened", eventDataOfResvana(resvana.id(), resvana.cityID()));
QVariantMap eventDataOfResvana(const QString &resvanaNumber, int cityUFI, QVariantMap data = {});
