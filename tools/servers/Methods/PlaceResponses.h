#pragma once

#include "servers/Methods/ServerCall.h"
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/WorldAtlas.h"

#include <optional>

class World;
struct WorldProperty;

// A destination in the format of the lookup methods.
QVariantMap placeResponse(const AtlasPlace &place, const ServerCall &call, const WorldAtlas &atlas);

// The nearest railway or metro station, if there is one within 1.5 km.
std::optional<Landmark> stationNear(const WorldProperty &property, World &world);
// As on the property's page: "Lausanne (railway station)".
QString stationName(const Landmark &station, const QString &language);
// Along the streets, as on the property's page. None if there is no way.
std::optional<int> minutesOnFoot(const WorldProperty &property, const CLLocationCoordinate2D &place, World &world);
