#pragma once

#include "Platform/Maps/MapGeometry.h"

#include <QByteArray>
#include <QList>
#include <QPointF>

// Decodes the land, coasts or borders of one cell of atlas.db into map points. `corner` is the cell's south-west
// corner and `step` its level's resolution in degrees. See tools/places/README.md for the format.
QList<QList<QPointF>> decodeAtlasPaths(const QByteArray &data, const CLLocationCoordinate2D &corner, double step);
