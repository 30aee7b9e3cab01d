#pragma once

#include "Platform/MapServices/MapFeature.h"
#include "Platform/MapView/MapCamera.h"

#include <QBrush>

class QPainter;

// There are no real aerial pictures, so these make the painted ground resemble one.

// Ice, forest and desert by latitude, for a painter that works in map points.
QBrush climateBrush();
// The colour of one particular field or roof.
QColor weathered(const QColor &color, const MapFeature &feature);
// Varies the brightness of everything painted so far, in patches and in fine grain.
void paintMottling(QPainter &painter, const MapCamera &camera);
