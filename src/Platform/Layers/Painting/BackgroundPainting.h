#pragma once

#include <QRectF>

class CALayer;
class QPainter;

// Fills a layer with its background colour, except where sublayers cover it.
void paintBackground(const CALayer &layer, QPainter &painter, const QRectF &visible);
