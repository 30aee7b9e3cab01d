#pragma once

#include "Platform/MapServices/MapFeature.h"

class QPainter;

inline constexpr double mapSymbolSize = 15;

// The badge of a station or landmark.
void paintMapSymbol(QPainter &painter, MapFeature::Kind kind, const QPointF &center, const QColor &color);
