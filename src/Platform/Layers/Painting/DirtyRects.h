#pragma once

#include <QRectF>

#include <vector>

// The parts of an image that need repainting, as a few rectangles that don't overlap.
class DirtyRects
{
public:
    explicit DirtyRects(const QRect &image) : image_(image) {}

    const QRect &image() const { return image_; }
    // Adds all pixels that painting in the area can affect. Returns false if they were dirty already.
    bool add(const QRectF &area);
    bool intersects(const QRectF &area) const;

    auto begin() const { return rects_.begin(); }
    auto end() const { return rects_.end(); }

private:
    QRect image_;
    std::vector<QRect> rects_;
};
