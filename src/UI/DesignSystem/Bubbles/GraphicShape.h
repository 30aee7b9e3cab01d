#pragma once

#include <QColor>
#include <QList>
#include <QPainterPath>

// An outline for any rectangle, with its fill and stroke. Invalid colours aren't painted.
class GraphicShape
{
public:
    virtual ~GraphicShape() = default;

    QColor fillColor;
    QColor borderColor;
    double borderWidth = 1;
    QList<QColor> gradientStopColors; // from top to bottom, evenly spread

    void draw(QPainter &painter, const QRectF &rect) const;

protected:
    virtual QPainterPath outline(const QRectF &rect) const = 0;
};
