#pragma once

#include "UI/DesignSystem/Bubbles/GraphicShape.h"

enum class BubbleArrowDirection { Up, Down, Left, Right };

// A rounded box with a pointer.
class GraphicBubble : public GraphicShape
{
public:
    // The corners are half circles.
    static constexpr double roundEnds = -1;

    // The location is the pointer's position in degrees clockwise around the box: 90 is the middle of the top edge, 180
    // the middle of the right edge. The size is (width, length) for a vertical pointer and (length, width) for a
    // horizontal one.
    GraphicBubble(double radius, double pointLocation, const QSizeF &pointSize);

    BubbleArrowDirection arrowDirection() const;

    struct Place
    {
        QRectF frame;
        QRectF content; // the box, inside the frame
    };
    // The position of a box of this size whose pointer touches the point.
    Place placeForPoint(const QPointF &point, const QSizeF &contentSize) const;
    // From the box's top left corner.
    QPointF arrowTipForContentSize(const QSizeF &size) const;

protected:
    QPainterPath outline(const QRectF &rect) const override;

private:
    double effectiveRadius(const QSizeF &size) const;
    QRectF withPointer(const QRectF &box, double direction) const;

    double radius_;
    double pointLocation_;
    QSizeF pointSize_;
};
