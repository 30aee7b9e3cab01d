#pragma once

#include "UI/DesignSystem/Bubbles/GraphicShape.h"

enum class BubbleArrowDirection { Up, Down, Left, Right };

// A rounded box with a pointer.
class GraphicBubble : public GraphicShape
{
public:
    // The corners are half circles.
    static constexpr double roundEnds = -1;

    // The location is where the pointer sits, in degrees clockwise around the box: 90 is the middle of the top edge,
    // 180 that of the right one, and the corners lie between. The size is the width and the length of a pointer that
    // looks up or down, and the other way round for the others.
    GraphicBubble(double radius, double pointLocation, const QSizeF &pointSize);

    BubbleArrowDirection arrowDirection() const;

    struct Place
    {
        QRectF frame;
        QRectF content; // the box, inside the frame
    };
    // Where a box of that size stands when its pointer touches the point.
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
