/*
 * Paints the bubble in three parts: the pin, the body with one corner cut off, and a yellow flap
 * over the cut.
 */
#include "UI/Loyalty/Benefits/RZGInfoBubbleView.h"

#include "UI/DesignSystem/ResvanaColors.h"

void RZGInfoBubbleView::setPinPositionX(std::optional<double> x)
{
    pinPositionX_ = x;
    setNeedsDisplay();
}

void RZGInfoBubbleView::drawRect(QPainter &painter, const QRectF &)
{
    constexpr double radius = 6, foldSize = 12;
    const double right = bounds().width(), bottom = bounds().height();
    painter.setPen(Qt::NoPen);
    painter.setBrush(color_);
    if (pinPositionX_) {
        // The pin reaches 8 to each side, so this keeps its near foot inside the view.
        const double offset = std::max(*pinPositionX_, 8.0);
        // Mirrored by hand, as the pin is drawn before the painter is flipped.
        const double x = isRightToLeft() ? bounds().width() - offset : offset;
        painter.drawPolygon(QPolygonF({{x + 8, 11}, {x, 0}, {x - 8, 11}}));
    }
    // Maps x to right - x, which moves the folded corner to the left.
    if (isRightToLeft())
        painter.setTransform(QTransform(-1, 0, 0, 1, right, 0), true);

    const QPointF foldTop(right, bottom - foldSize), foldBottom(right - foldSize, bottom);
    // Starts at the cut and runs clockwise; arcTo() adds the straight edges between the corners.
    QPainterPath body(foldTop);
    body.lineTo(foldBottom);
    body.arcTo(0, bottom - 2 * radius, 2 * radius, 2 * radius, 270, -90);
    body.arcTo(0, pinHeight, 2 * radius, 2 * radius, 180, -90);
    body.arcTo(right - 2 * radius, pinHeight, 2 * radius, 2 * radius, 90, -90);
    painter.drawPath(body);

    QPainterPath fold(foldBottom);
    fold.lineTo(foldTop);
    fold.arcTo(right - foldSize, bottom - foldSize, 2 * radius, 2 * radius, 90, 90);
    painter.fillPath(fold, resvanaYellowColor());
}
