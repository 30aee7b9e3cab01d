#pragma once

#include "Platform/Text/TypesetText.h"

#include <QTransform>

class QPainter;

// Paints lines of text. On screens each is painted once and kept as a picture, which takes a tenth of the time that
// its glyphs take.
class LinePainter
{
public:
    explicit LinePainter(QPainter &painter);

    // The nearest place where text is sharp.
    QPointF wholePixel(const QPointF &point) const;
    // The line's text starts at `start`, on the baseline.
    void paint(const TypesetText &text, int line, const QPointF &start, const QColor &color);

private:
    bool isWithinVisibleArea(const TypesetText &text, int line, const QPointF &start) const;
    void paintGlyphs(const TypesetText &text, int line, const QPointF &start, const QColor &color);

    QPainter &painter_;
    const QTransform toDevice_;
    const bool isScreen_;
    // Pixels a point of the pictures. While a view moves in depth or turns, its text stays that of a whole scale.
    const double scale_;
    const bool isUpright_;
};
