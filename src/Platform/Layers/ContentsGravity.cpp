/*
 * Computes where an image lies relative to a rectangle. Sizes are in points, so an image with a
 * pixel ratio of 2 counts half its pixels. Stretching and empty images yield the rectangle itself.
 */
#include "Platform/Layers/ContentsGravity.h"

#include <QImage>

QRectF placeContents(const QImage &contents, const QRectF &in, ContentsGravity gravity)
{
    const QSizeF size = contents.deviceIndependentSize();
    using enum ContentsGravity;
    if (gravity == Resize || size.isEmpty())
        return in;
    if (gravity == ResizeAspect || gravity == ResizeAspectFill) {
        const auto mode = gravity == ResizeAspect ? Qt::KeepAspectRatio : Qt::KeepAspectRatioByExpanding;
        // An image of 100 x 50 in 200 x 200 becomes 200 x 100 at y = 50 when fitted, and 400 x 200
        // at x = -100 when filling.
        QRectF placed(QPointF(), size.scaled(in.size(), mode));
        placed.moveCenter(in.center());
        return placed;
    }
    const bool left = gravity == Left || gravity == TopLeft || gravity == BottomLeft;
    const bool right = gravity == Right || gravity == TopRight || gravity == BottomRight;
    const bool top = gravity == Top || gravity == TopLeft || gravity == TopRight;
    const bool bottom = gravity == Bottom || gravity == BottomLeft || gravity == BottomRight;
    QRectF placed(QPointF(), size);
    // Centring comes first, as the moves below change one axis each: Top stays centred
    // horizontally, and Center keeps both.
    placed.moveCenter(in.center());
    if (left || right)
        left ? placed.moveLeft(in.left()) : placed.moveRight(in.right());
    if (top || bottom)
        top ? placed.moveTop(in.top()) : placed.moveBottom(in.bottom());
    return placed;
}
