/*
 * Draws an open arrow of two strokes that fills the view and flips with the layout direction.
 */
#include "UI/Trips/Cards/UpcomingResvanaCardChevronView.h"

#include "UI/DesignSystem/ResvanaColors.h"

#include <QPainter>

void UpcomingResvanaCardChevronView::drawRect(QPainter &painter, const QRectF &)
{
    constexpr double lineWidth = 2;
    // The stroke is centred on its path, so half its width, 1, is kept free on each side.
    const QRectF box = bounds().adjusted(lineWidth / 2, lineWidth / 2, -lineWidth / 2, -lineWidth / 2);
    const double tail = isRightToLeft() ? box.right() : box.left();
    const double tip = isRightToLeft() ? box.left() : box.right();
    painter.setPen(QPen(resvanaGrayColor04(), lineWidth, Qt::SolidLine, Qt::FlatCap, Qt::RoundJoin));
    painter.drawPolyline(QPolygonF({{tail, box.top()}, {tip, box.center().y()}, {tail, box.bottom()}}));
}
