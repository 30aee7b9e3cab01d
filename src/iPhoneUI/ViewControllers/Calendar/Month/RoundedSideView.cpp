/*
 * Draws an end of the band as a rounded rectangle that is widened on its straight side and clipped
 * there. A fully transparent colour hides the view.
 */
#include "iPhoneUI/ViewControllers/Calendar/Month/RoundedSideView.h"

#include <QPainter>

void RoundedSideView::setColor(const QColor &color)
{
    color_ = color;
    setHidden(color.alpha() == 0);
    setNeedsDisplay();
}

void RoundedSideView::drawRect(QPainter &painter, const QRectF &)
{
    constexpr double radius = 8;
    const QRectF area = bounds();
    // A leading end is rounded on the left in English and on the right in Arabic.
    const bool isLeft = (side_ == Leading) != isRightToLeft();
    // The other two corners lie outside.
    const QRectF rounded = isLeft ? area.adjusted(0, 0, radius, 0) : area.adjusted(-radius, 0, 0, 0);
    painter.save();
    painter.setClipRect(area, Qt::IntersectClip);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);
    painter.setBrush(color_);
    painter.drawRoundedRect(rounded, radius, radius);
    painter.restore();
}
