/*
 * Draws a rounded rectangle and its downward arrow as one closed path, so that fill and border run
 * around both without a seam. The path block derives the shape from the bounds it receives.
 */
#include "UI/PropertyMap/LocationInfo/RZPopoverAnnotationBackgroundView.h"

#include "Platform/Views/UIScreen.h"

RZPopoverAnnotationBackgroundView::RZPopoverAnnotationBackgroundView(double cornerRadius, const QSizeF &arrowSize)
    : cornerRadius_(cornerRadius), arrowSize_(arrowSize)
{
    // One device pixel: at a scale of 2 the line is 0.5 wide.
    shapeLayer().setLineWidth(1 / std::max(UIScreen::main().scale(), 1.0));
    setPathBlock([this](const QRectF &bounds) { return pathForArrowPointingDown(bounds.size(), bounds.center().x()); });
}

QPainterPath RZPopoverAnnotationBackgroundView::pathForArrowPointingDown(const QSizeF &size, double tipX) const
{
    const double bottom = size.height() - arrowSize_.height(), halfArrow = arrowSize_.width() / 2;
    // Keeps the arrow clear of the rounded corners. With a width of 100, a radius of 8 and half an
    // arrow of 10, the tip stays between 18 and 82.
    const double tip = std::max(cornerRadius_ + halfArrow, std::min(tipX, size.width() - cornerRadius_ - halfArrow));
    const double diameter = 2 * cornerRadius_, right = size.width() - diameter, low = bottom - diameter;

    // The path runs clockwise from the left edge, and arcTo itself draws the straight edges
    // between corners.
    QPainterPath path(QPointF(0, cornerRadius_));
    path.arcTo(0, 0, diameter, diameter, 180, -90);
    path.arcTo(right, 0, diameter, diameter, 90, -90);
    path.arcTo(right, low, diameter, diameter, 0, -90);
    path.lineTo(tip + halfArrow, bottom);
    path.lineTo(tip, size.height());
    path.lineTo(tip - halfArrow, bottom);
    path.arcTo(0, low, diameter, diameter, 270, -90);
    path.closeSubpath();
    return path;
}
