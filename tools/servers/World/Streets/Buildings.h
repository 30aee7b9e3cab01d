#pragma once

#include "servers/World/Streets/Quarter.h"

// The outlines of a block's houses, in plan points.
QList<QPolygonF> buildingsOn(const Quarter::Block &block, const Quarter &quarter);

// The nearest point in the row of houses along the block's streets. None if the block is too small for houses.
std::optional<QPointF> nearestFrontage(const Quarter::Block &block, const QPointF &point, double metre);
