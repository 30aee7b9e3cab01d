/*
 * Rounds chosen corners of a button by masking its layer. The setters store a value and rebuild
 * the mask if it changed, and each layout rebuilds it too, because the mask's path is computed for
 * one particular size.
 */
#include "UI/DesignSystem/RZRoundedButton.h"

#include "Platform/Layers/CAShapeLayer.h"

static QPainterPath roundedRect(const QRectF &rect, unsigned corners, double radius)
{
    QPainterPath path;
    // The squares added below overlap the rounded shape. Under Qt's default odd-even rule the
    // overlap would become a hole; winding fill merges them.
    path.setFillRule(Qt::WindingFill);
    path.addRoundedRect(rect, radius, radius);
    const QSizeF corner(radius, radius);
    // A corner whose flag is missing is made square again by covering its curve with a square of
    // the radius's size.
    if (!(corners & RZCornerTopLeft))
        path.addRect({rect.topLeft(), corner});
    if (!(corners & RZCornerTopRight))
        path.addRect({rect.topRight() - QPointF(radius, 0), corner});
    if (!(corners & RZCornerBottomLeft))
        path.addRect({rect.bottomLeft() - QPointF(0, radius), corner});
    if (!(corners & RZCornerBottomRight))
        path.addRect({rect.bottomRight() - QPointF(radius, radius), corner});
    return path;
}

void RZRoundedButton::setRoundedCorners(unsigned corners)
{
    if (std::exchange(roundedCorners_, corners) != corners)
        updateRoundMask();
}

void RZRoundedButton::setCornerRadius(double radius)
{
    if (std::exchange(cornerRadius_, radius) != radius)
        updateRoundMask();
}

void RZRoundedButton::layoutSubviews()
{
    // The base class lays out first, then the mask is made for the resulting bounds.
    RZTitleAndImageButton::layoutSubviews();
    updateRoundMask();
}

void RZRoundedButton::updateRoundMask()
{
    // Half the shorter side is the limit, so opposite curves can't overlap: with a radius of 4, a
    // button 6 high gets 3.
    const double radius = std::min({cornerRadius_, bounds().width() / 2, bounds().height() / 2});
    auto mask = std::make_shared<CAShapeLayer>();
    mask->setFrame(bounds());
    mask->setPath(roundedRect({QPointF(), bounds().size()}, roundedCorners_, radius));
    layer()->setMask(std::move(mask));
}
