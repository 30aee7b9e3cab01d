/*
 * Projects a world in metres onto a picture, without a depth test, so callers have to paint from
 * back to front. Points pass through seen() and at() into a 1200 by 900 scene, and toPixels_ takes
 * that to pixels. Drawing goes through target_, which softly() swaps for a small layer, so the
 * other methods can be blurred without knowing it. The picture has to outlive the stage, whose
 * painter draws on it.
 */
#include "servers/Photos/PhotoStage.h"

#include <QPainterPath>

#include <cmath>
#include <numbers>

QColor towards(const QColor &from, const QColor &to, double share)
{
    const auto between = [share](double a, double b) { return float(std::clamp(a + (b - a) * share, 0.0, 1.0)); };
    return QColor::fromRgbF(between(from.redF(), to.redF()), between(from.greenF(), to.greenF()),
                            between(from.blueF(), to.blueF()), between(from.alphaF(), to.alphaF()));
}

// A light of 1 returns the colour itself, 0.72 mixes in 28 % of the shadow tint and 1.2 takes 20 %
// of the highlight. Both tints copy the alpha, so translucent colours stay translucent.
QColor lit(const QColor &colour, double light)
{
    // Shadows are tinted cool and highlights warm.
    return light < 1 ? towards(QColor(46, 34, 42, colour.alpha()), colour, light)
                     : towards(colour, QColor(255, 250, 238, colour.alpha()), light - 1);
}

PhotoStage::PhotoStage(QImage &picture, const PhotoViewpoint &viewpoint)
    : picture_(picture), painter_(&picture), viewpoint_(viewpoint)
{
    // The scene is 4:3; other aspect ratios crop it.
    const double scale = std::max(picture.width() / 1200.0, picture.height() / 900.0);
    height_ = 900;
    toPixels_.translate((picture.width() - 1200 * scale) / 2, (picture.height() - 900 * scale) / 2);
    toPixels_.scale(scale, scale);
    painter_.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform);
    painter_.setTransform(toPixels_);
}

// Turns around the vertical axis only. At 90 degrees a world x of 1 becomes a depth of 1, so
// positive angles look to the right.
QVector3D PhotoStage::seen(QVector3D direction) const
{
    const double angle = viewpoint_.turned * std::numbers::pi / 180;
    const auto cosine = float(std::cos(angle));
    const auto sine = float(std::sin(angle));
    return {direction.x() * cosine - direction.z() * sine, direction.y(),
            direction.x() * sine + direction.z() * cosine};
}

QPointF PhotoStage::at(QVector3D point) const
{
    const QVector3D view = seen(point - viewpoint_.position);
    // Depth is held at 0.05 or more, which avoids dividing by zero for points level with the eye.
    // With `wide` 1 and a width of 1200, 1 m at a depth of 4 measures 300.
    const double focal = viewpoint_.wide * width() / std::max(0.05f, view.z());
    return {width() / 2 + focal * view.x(), height() * viewpoint_.horizon - focal * view.y()};
}

double PhotoStage::scaleAt(QVector3D point) const
{
    return viewpoint_.wide * width() / std::max(0.05f, seen(point - viewpoint_.position).z());
}

void PhotoStage::on(QVector3D corner, QVector3D right, QVector3D down, const std::function<void(QPainter &)> &paint)
{
    const double focal = viewpoint_.wide * width();
    const double centreX = width() / 2;
    const double centreY = height() * viewpoint_.horizon;
    // Gives the screen position still multiplied by its depth. That form is linear, so a point u
    // along and v down is from + u * along + v * across, and QTransform divides by the depth
    // itself.
    const auto row = [&](QVector3D view) {
        return std::array{centreX * view.z() + focal * view.x(), centreY * view.z() - focal * view.y(),
                          double(view.z())};
    };
    const auto along = row(seen(right.normalized()));
    const auto across = row(seen(down.normalized()));
    const auto from = row(seen(corner - viewpoint_.position));
    const QTransform flat(along[0], along[1], along[2], across[0], across[1], across[2], from[0], from[1], from[2]);
    target_->save();
    // The plane comes first and the current transform after it, which is the layer's while
    // softly() runs.
    target_->setTransform(flat * target_->transform());
    paint(*target_);
    target_->restore();
}

void PhotoStage::fill(const QList<QVector3D> &outline, const QBrush &brush)
{
    QPolygonF polygon;
    for (const QVector3D &corner : outline)
        polygon += at(corner);
    target_->setPen(Qt::NoPen);
    target_->setBrush(brush);
    target_->drawPolygon(polygon);
}

void PhotoStage::box(QVector3D low, QVector3D high, const QColor &colour, double roundness)
{
    const QVector3D size = high - low;
    const auto side = [&](QVector3D corner, QVector3D right, QVector3D down, double light) {
        on(corner, right, down, [&](QPainter &painter) {
            const QRectF face(0, 0, right.length(), down.length());
            QLinearGradient shade(face.topLeft(), face.bottomLeft());
            shade.setColorAt(0, lit(colour, light * 1.03));
            shade.setColorAt(1, lit(colour, light * 0.9));
            painter.setPen(QPen(shade, roundness, Qt::SolidLine, Qt::RoundCap, Qt::RoundJoin));
            painter.setBrush(shade);
            painter.drawRect(face);
        });
    };
    // Only sides that face the eye are painted, so they don't cover each other; the underside and
    // the back have no case. Seen from (0.5, 1.6, 0), a box from (0, 0, 4) to (1, 2, 5) shows its
    // front alone.
    const QVector3D &eye = viewpoint_.position;
    const QVector3D x(size.x(), 0, 0);
    const QVector3D y(0, -size.y(), 0);
    const QVector3D z(0, 0, size.z());
    if (eye.x() < low.x())
        side({low.x(), high.y(), low.z()}, z, y, lightFrom < 0 ? 1 : 0.72);
    if (eye.x() > high.x())
        side({high.x(), high.y(), low.z()}, z, y, lightFrom > 0 ? 1 : 0.72);
    if (eye.y() > high.y())
        side({low.x(), high.y(), high.z()}, x, -z, 1.08);
    if (eye.z() < low.z())
        side({low.x(), high.y(), low.z()}, x, y, 0.88);
}

void PhotoStage::inFront(const std::function<void(QPainter &)> &paint)
{
    target_->save();
    paint(*target_);
    target_->restore();
}

void PhotoStage::softly(double blur, const std::function<void()> &paint, QPainter::CompositionMode mode)
{
    // Painted small and enlarged in two steps, which smooths better than one.
    const double pixels = std::max(1.0, blur * toPixels_.m11());
    // At a scale of 0.5 a blur of 14 is 7 pixels, so a 600 by 450 picture gets a layer of 87 by
    // 66. The extra 2 make up for rounding down, so the enlarged layer still covers the right and
    // lower edges.
    const QSize small(int(picture_.width() / pixels) + 2, int(picture_.height() / pixels) + 2);
    QImage layer(small, QImage::Format_ARGB32_Premultiplied);
    layer.fill(Qt::transparent);
    {
        QPainter layerPainter(&layer);
        layerPainter.setRenderHint(QPainter::Antialiasing);
        layerPainter.setTransform(toPixels_ * QTransform::fromScale(1 / pixels, 1 / pixels));
        QPainter *before = std::exchange(target_, &layerPainter);
        paint();
        // Has to go back before layerPainter ends with the block; the layer is read only after
        // that.
        target_ = before;
    }
    const QImage larger =
        pixels > 3 ? layer.scaled(small * std::sqrt(pixels), Qt::IgnoreAspectRatio, Qt::SmoothTransformation) : layer;
    target_->save();
    // The layer already matches the picture's pixels, so the scene's scale must not apply again.
    target_->setTransform(QTransform());
    target_->setCompositionMode(mode);
    target_->drawImage(QRectF(0, 0, small.width() * pixels, small.height() * pixels), larger);
    target_->restore();
}

void PhotoStage::shadowUnder(QVector3D low, QVector3D high, double strength)
{
    // Light from the right (1) moves the shadow 0.12 m to the left.
    const auto reach = float(0.12 * lightFrom);
    softly(14, [&] {
        fill({{low.x() - 0.06f - reach, low.y(), low.z() - 0.12f},
              {high.x() + 0.06f - reach, low.y(), low.z() - 0.12f},
              {high.x() + 0.06f - reach, low.y(), high.z()},
              {low.x() - 0.06f - reach, low.y(), high.z()}},
             QColor(20, 16, 24, int(255 * strength)));
    });
}

void PhotoStage::glow(QVector3D centre, double radius, const QColor &colour)
{
    const QPointF middle = at(centre);
    const double size = radius * scaleAt(centre);
    inFront([&](QPainter &painter) {
        QRadialGradient light(middle, size);
        light.setColorAt(0, colour);
        // Alpha falls fast, then slowly: 200 at the centre is 70 here, where a straight fade would
        // leave 120.
        light.setColorAt(0.4, towards(colour, QColor(colour.red(), colour.green(), colour.blue(), 0), 0.65));
        light.setColorAt(1, QColor(colour.red(), colour.green(), colour.blue(), 0));
        painter.setCompositionMode(QPainter::CompositionMode_Screen);
        painter.setPen(Qt::NoPen);
        painter.setBrush(light);
        painter.drawEllipse(middle, size, size);
    });
}
