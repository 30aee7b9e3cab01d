#pragma once

#include "Platform/Maps/MapGeometry.h"
#include "Platform/Storage/SqliteQueue.h"

// The identifier of the nearest place with properties in a table of the reference data, within 50 km to each side. One
// place can be left out. 0 when there is none.
qint64 nearestPlace(const SqliteQueue &database, const QString &table, const QString &idColumn,
                    const CLLocationCoordinate2D &here, qint64 except);
