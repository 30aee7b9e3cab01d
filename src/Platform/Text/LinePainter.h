#pragma once

#include "Platform/Text/TypesetText.h"

#include <QTransform>

class QPainter;

// Paints lines of text. On screen each line is cached as an image, which paints ten times faster than its glyphs.
class LinePainter
{
public:
    explicit LinePainter(QPainter &painter);

    // Rounds to the nearest device pixel.
    QPointF wholePixel(const QPointF &point) const;
    // The line's text starts at `start`, on the baseline.
    void paint(const TypesetText &text, int line, const QPointF &start, const QColor &color);

private:
    bool isWithinVisibleArea(const TypesetText &text, int line, const QPointF &start) const;
    void paintGlyphs(const TypesetText &text, int line, const QPointF &start, const QColor &color);

    QPainter &painter_;
    const QTransform toDevice_;
    const bool isScreen_;
    // Pixels per point of the cached images.
    const double scale_;
    const bool isUpright_;
};
