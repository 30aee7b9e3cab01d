#pragma once

#include "Platform/Maps/MapGeometry.h"
#include "Platform/Storage/SqliteQueue.h"

// The ID of the nearest place with properties in a reference table, within 50 km in each direction, optionally
// excluding one place. 0 if there is none.
qint64 nearestPlace(const SqliteQueue &database, const QString &table, const QString &idColumn,
                    const CLLocationCoordinate2D &here, qint64 except);
