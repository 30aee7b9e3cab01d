#pragma once

#include "Platform/MapServices/MapFeature.h"

#include <QRectF>

// The forest in an area of map points, as pieces of a grid of squares that are `step` wide. Towns and the sea cover it.
std::vector<MapFeature> woodsIn(const QRectF &area, double step, quint64 seed);
