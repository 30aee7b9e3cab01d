#pragma once

#include <QImage>
#include <QRectF>

class QPainter;

// What a layer shows of its contents. Scaled and cut once, so that a photo in a moving list is only copied.
class ScaledImageCache
{
public:
    // The contents stand at `place`; nothing of them is seen outside `window`, which has round corners.
    void paint(QPainter &painter, const QImage &contents, const QRectF &place, const QRectF &window, double corner);
    void forget() { picture_ = {}; }

private:
    void fit(const QImage &contents, const QSize &pixels, const QRectF &window, double corner, double scale);

    QImage picture_;
    double corner_ = 0;
};
