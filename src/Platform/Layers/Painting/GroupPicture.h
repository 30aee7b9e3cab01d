#pragma once

#include <QImage>

#include <functional>

class QPainter;

// A layer and its sublayers as one image, needed for group opacity, rounded corners and masks. Kept until the layer
// changes.
class GroupPicture
{
public:
    using Paint = std::function<void(QPainter &)>;

    // Paints what `paintLayer` paints within `area`, both in the coordinates of the painter.
    void paint(QPainter &painter, const QRectF &area, quint64 revision, const Paint &paintLayer);
    // For `paintLayer`: makes transparent what lies outside a shape.
    static void keepOnly(QPainter &painter, const QRectF &area, const Paint &paintShape);

private:
    QImage image_;
    QRectF area_;
    quint64 revision_ = 0;
};
