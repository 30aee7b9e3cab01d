#pragma once

#include <QImage>
#include <QTransform>

#include <functional>

class QPainter;

// A rotated layer as it appears on screen. Rotated edges and texts take long to paint, so the picture is kept until
// the layer changes or moves by a fraction of a pixel.
class TurnedPicture
{
public:
    // Paints what `paintLayer` paints within `area`, both in the coordinates of the painter.
    void paint(QPainter &painter, const QRectF &area, quint64 revision,
               const std::function<void(QPainter &)> &paintLayer);

private:
    QImage image_;
    QTransform toImage_;
    quint64 revision_ = 0;
};
