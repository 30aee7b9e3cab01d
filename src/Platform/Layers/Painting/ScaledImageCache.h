#pragma once

#include <QImage>
#include <QRectF>

class QPainter;

// Caches a layer's scaled and clipped contents, so that scrolling a photo only copies pixels.
class ScaledImageCache
{
public:
    // Draws the contents at `place`, clipped to the rounded rectangle `window`.
    void paint(QPainter &painter, const QImage &contents, const QRectF &place, const QRectF &window, double corner);
    void forget() { picture_ = {}; }

private:
    void fit(const QImage &contents, const QSize &pixels, double scale);

    QImage picture_;
    // The rounded rectangle to which the picture has been clipped, if it has corners.
    QRectF window_;
    double corner_ = 0;
};
