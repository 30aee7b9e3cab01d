#pragma once

#include <QPainter>
#include <QVector3D>

#include <functional>

// The camera. Lengths are metres: x to the right, y up, z away from the viewer. Vertical lines stay vertical, as with a
// shift lens.
struct PhotoViewpoint
{
    QVector3D position{0, 1.5f, 0};
    double turned = 0;     // degrees to the right
    double wide = 0.85;    // focal length relative to the picture width
    double horizon = 0.45; // height of the horizon, from the top
};

// A 3D scene, painted back to front.
class PhotoStage
{
public:
    PhotoStage(QImage &picture, const PhotoViewpoint &viewpoint);

    QPointF at(QVector3D point) const;
    double scaleAt(QVector3D point) const; // picture units per metre at that point

    // Paints in metres on a plane given by a corner and two directions.
    void on(QVector3D corner, QVector3D right, QVector3D down, const std::function<void(QPainter &)> &paint);
    void fill(const QList<QVector3D> &outline, const QBrush &brush);
    // Paints the visible faces of a box with rounded edges, lit from above and from one side.
    void box(QVector3D low, QVector3D high, const QColor &colour, double roundness = 0.006);
    // Paints in units of the picture, 1200 wide.
    void inFront(const std::function<void(QPainter &)> &paint);
    // Blurs everything that `paint` draws; for shadows, light and depth of field.
    void softly(double blur, const std::function<void()> &paint,
                QPainter::CompositionMode mode = QPainter::CompositionMode_SourceOver);
    void shadowUnder(QVector3D low, QVector3D high, double strength = 0.45);
    void glow(QVector3D centre, double radius, const QColor &colour);

    double lightFrom = -1; // -1 from the left, 1 from the right
    double width() const { return 1200; }
    double height() const { return height_; }

private:
    QVector3D seen(QVector3D direction) const;

    QImage &picture_;
    QPainter painter_;
    QPainter *target_ = &painter_;
    QTransform toPixels_;
    PhotoViewpoint viewpoint_;
    double height_;
};

QColor towards(const QColor &from, const QColor &to, double share);
// Lighter above 1, darker below.
QColor lit(const QColor &colour, double light);
