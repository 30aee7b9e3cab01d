#pragma once

#include <QColor>
#include <QList>
#include <QPainterPath>

// An outline for any rectangle, and what is painted in it and along it. Invalid colours paint nothing.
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
