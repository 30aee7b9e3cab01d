#pragma once

#include <QVariantMap>

struct CityGuide;

// What the events of a guide's screens carry: the reservation's number, the city and the kind of network.
QVariantMap guideEventData(const CityGuide &guide);

// "wifi", "cellular" or "no_data".
QString currentNetworkType();
