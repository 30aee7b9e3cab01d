#pragma once

#include "Platform/Text/TypesetText.h"

#include <QPainter>

// Lines painted once and kept as pictures, which a screen takes over ten times faster than their glyphs. The least
// recently used ones make room for new ones.
class LinePictures
{
public:
    // The line's text starts at `start`, on the baseline.
    static void paint(QPainter &painter, const TypesetText &text, int line, const QPointF &start, const QColor &color);
};
