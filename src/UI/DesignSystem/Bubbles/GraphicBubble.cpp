/*
 * Computes the outline of a box with a pointer, and the place where that pointer touches a given
 * point. The angle selects an edge in arrowDirection, and arrowTipForContentSize finds the tip
 * along it, measured from the box's top left corner. Placement and outline both use this tip, so
 * they agree. withPointer converts between the bare box and the frame that includes the pointer.
 */
#include "UI/DesignSystem/Bubbles/GraphicBubble.h"

// Wraps the angle into one turn, negative ones too: -90 becomes 270 and 450 becomes 90.
GraphicBubble::GraphicBubble(double radius, double pointLocation, const QSizeF &pointSize)
    : radius_(radius), pointLocation_(std::fmod(std::fmod(pointLocation, 360) + 360, 360)), pointSize_(pointSize)
{
}

BubbleArrowDirection GraphicBubble::arrowDirection() const
{
    using enum BubbleArrowDirection;
    // Each edge covers 45 degrees on both sides of its middle: 90 gives 135 / 90, so index 1, Up.
    // 350 gives index 4, which is why Left stands at both ends.
    static constexpr BubbleArrowDirection clockwise[] = {Left, Up, Right, Down, Left};
    return clockwise[int((pointLocation_ + 45) / 90)];
}

double GraphicBubble::effectiveRadius(const QSizeF &size) const
{
    return radius_ == roundEnds ? std::round(std::min(size.width(), size.height()) / 2) : radius_;
}

QPointF GraphicBubble::arrowTipForContentSize(const QSizeF &size) const
{
    const double radius = effectiveRadius(size);
    // The share of the edge already passed, clockwise: 0 at its first corner and 0.5 in the
    // middle.
    const double fromCorner = std::fmod(pointLocation_ + 45, 90) / 90;
    // Clockwise along an edge; the pointer avoids the rounded corners.
    const auto along = [&](double edge, double base) {
        // The middle of a 100 wide edge with radius 10 and a base of 16 gives 10 + 0.5 * 64 + 8 =
        // 50.
        return radius + fromCorner * (edge - 2 * radius - base) + std::floor(base / 2);
    };
    const double x = along(size.width(), pointSize_.width()), y = along(size.height(), pointSize_.height());
    switch (arrowDirection()) {
    case BubbleArrowDirection::Up: return {x, -pointSize_.height()};
    case BubbleArrowDirection::Right: return {size.width() + pointSize_.width(), y};
    // Clockwise runs leftwards along the bottom and upwards along the left edge, so those two
    // count from the far end.
    case BubbleArrowDirection::Down: return {size.width() - x, size.height() + pointSize_.height()};
    case BubbleArrowDirection::Left: break;
    }
    return {-pointSize_.width(), size.height() - y};
}

// 1 adds the pointer to the box, -1 subtracts it.
QRectF GraphicBubble::withPointer(const QRectF &box, double direction) const
{
    const double width = pointSize_.width() * direction, height = pointSize_.height() * direction;
    switch (arrowDirection()) {
    case BubbleArrowDirection::Up: return box.adjusted(0, -height, 0, 0);
    case BubbleArrowDirection::Right: return box.adjusted(0, 0, width, 0);
    case BubbleArrowDirection::Down: return box.adjusted(0, 0, 0, height);
    case BubbleArrowDirection::Left: break;
    }
    return box.adjusted(-width, 0, 0, 0);
}

GraphicBubble::Place GraphicBubble::placeForPoint(const QPointF &point, const QSizeF &contentSize) const
{
    const QPointF way = point - arrowTipForContentSize(contentSize);
    // Still relative to the box's corner. With a pointer 8 long on top it starts at y = -8, so the
    // content begins at y = 8 inside the frame.
    const QRectF around = withPointer({{}, contentSize}, 1);
    // The shift is floored to whole points, so the tip can end up less than a point to the left of
    // the target or above it.
    return {around.translated(std::floor(way.x()), std::floor(way.y())), {-around.topLeft(), contentSize}};
}

// Clockwise: along each edge, around the pointer if it is there, and through the corner.
QPainterPath GraphicBubble::outline(const QRectF &rect) const
{
    using enum BubbleArrowDirection;
    // The given rectangle includes the pointer. The path is built around a box at the origin and
    // moved into place at the end.
    const QRectF box = withPointer(rect, -1);
    const double width = box.width(), height = box.height(), radius = effectiveRadius(box.size());
    const QPointF tip = arrowTipForContentSize(box.size());
    // Clamping the tip to the box gives the middle of the pointer's base, on the edge.
    const QPointF foot(std::clamp(tip.x(), 0.0, width), std::clamp(tip.y(), 0.0, height));
    const double halfWidth = std::floor(pointSize_.width() / 2), halfHeight = std::floor(pointSize_.height() / 2);

    // The order must stay clockwise, as one path runs through all edges. halfPointer points in the
    // direction of travel, so foot - halfPointer is reached first. The angle is where the corner's
    // arc starts; Qt has 0 at three o'clock and 90 at twelve, and a negative sweep runs clockwise.
    const struct
    {
        BubbleArrowDirection direction;
        QPointF halfPointer;
        QPointF corner;
        double angle;
    } edges[] = {
        {Up, {halfWidth, 0}, {width, 0}, 90},
        {Right, {0, halfHeight}, {width, height}, 0},
        {Down, {-halfWidth, 0}, {0, height}, 270},
        {Left, {0, -halfHeight}, {0, 0}, 180},
    };
    QPainterPath path(QPointF(radius, 0));
    for (const auto &[direction, halfPointer, corner, angle] : edges) {
        if (direction == arrowDirection()) {
            path.lineTo(foot - halfPointer);
            path.lineTo(tip);
            path.lineTo(foot + halfPointer);
        }
        if (radius > 0) {
            const QPointF center(std::clamp(corner.x(), radius, width - radius),
                                 std::clamp(corner.y(), radius, height - radius));
            // arcTo also draws the straight line from the current point to the start of the arc,
            // so the edge needs no lineTo.
            path.arcTo(QRectF(center - QPointF(radius, radius), QSizeF(radius, radius) * 2), angle, -90);
        } else {
            path.lineTo(corner);
        }
    }
    path.closeSubpath();
    return path.translated(box.topLeft());
}
