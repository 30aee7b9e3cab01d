#pragma once

#include <QVariantMap>

// The data of an event about a reservation: what is given, the kind of network, and the reservation's number and city
// as far as they are known.
//
//     EventLog::skrell("wayfinder_opened", eventDataOfResvana(resvana.id(), resvana.cityID()));
QVariantMap eventDataOfResvana(const QString &resvanaNumber, int cityUFI, QVariantMap data = {});
