/*
 * Paints a thin line whose orientation decides the intrinsic size, the layout priorities and the
 * rectangle to fill. Changes of colour or inset only need a redraw, but a change of orientation
 * also needs a new layout.
 */
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"

#include "Platform/Views/UIScreen.h"

#include <QPainter>

RZSeparatorView::RZSeparatorView(RZSeparatorOrientation orientation)
{
    setTranslatesAutoresizingMaskIntoConstraints(false);
    // The class gives orientation_ no initial value, so this call has to set it before the view is
    // measured or drawn.
    setOrientation(orientation);
}

void RZSeparatorView::setOrientation(RZSeparatorOrientation orientation)
{
    using enum UILayoutConstraintAxis;
    const bool isHorizontal = orientation == RZSeparatorOrientation::Horizontal;
    orientation_ = orientation;
    setContentCompressionResistancePriority(UILayoutPriorityRequired, isHorizontal ? Horizontal : Vertical);
    setContentCompressionResistancePriority(UILayoutPriorityFittingSizeLevel, isHorizontal ? Vertical : Horizontal);
    invalidateIntrinsicContentSize();
    setNeedsDisplay();
}

void RZSeparatorView::setLineColor(const QColor &color)
{
    lineColor_ = color;
    setNeedsDisplay();
}

void RZSeparatorView::setInset(const UIEdgeInsets &inset)
{
    inset_ = inset;
    setNeedsDisplay();
}

QSizeF RZSeparatorView::intrinsicContentSize() const
{
    // The view asks for a whole point across the line, even where the painted line is thinner.
    return orientation_ == RZSeparatorOrientation::Horizontal ? QSizeF(noIntrinsicMetric, 1)
                                                              : QSizeF(1, noIntrinsicMetric);
}

void RZSeparatorView::drawRect(QPainter &painter, const QRectF &)
{
    // At a scale of 2 the line is 0.5 points thick; a scale below 1 counts as 1.
    const double thickness = 1 / std::max(1.0, UIScreen::main().scale());
    const QSizeF size = bounds().size();
    const QRectF line = orientation_ == RZSeparatorOrientation::Horizontal
        ? QRectF(inset_.left, 0, size.width() - inset_.left - inset_.right, thickness)
        : QRectF(0, inset_.top, thickness, size.height() - inset_.top - inset_.bottom);
    painter.fillRect(line, lineColor_);
}
