#pragma once

#include <QVariantMap>

class World;
struct WorldProperty;

// A reservation's "transport_info": the ways to the property from the nearest airport and, in a large city, from the
// main station. Empty if there is neither.
QVariantMap transportInfo(const WorldProperty &property, World &world, const QString &language);
