#include "Platform/TextInput/Editing/TextMagnifier.h"

#include "Platform/Views/UIWindow.h"

#include <QPainter>

static constexpr double lensDiameter = 110;
static constexpr double enlargement = 1.3;

TextMagnifier::TextMagnifier() : UIView({0, 0, lensDiameter, lensDiameter})
{
    setUserInteractionEnabled(false);
    layer()->setBackdropReach(lensDiameter);
    layer()->setShadowOpacity(0.3);
    layer()->setShadowRadius(6);
    layer()->setShadowOffset({0, 3});
    QPainterPath outline;
    outline.addEllipse(bounds());
    layer()->setShadowPath(outline);
}

void TextMagnifier::magnifyAt(const QPointF &point, UIWindow &window)
{
    constexpr double distance = 14;
    point_ = point;
    window_ = &window;
    const QPointF onScreen = point + window.frame().topLeft();
    const double least = lensDiameter / 2;
    setCenter({onScreen.x(), std::max(least, onScreen.y() - distance - lensDiameter / 2)});
    setNeedsDisplay();
}

void TextMagnifier::drawRect(QPainter &painter, const QRectF &)
{
    constexpr double rim = 1;
    if (!window_)
        return;
    QPainterPath lens;
    lens.addEllipse(inset(bounds(), rim, rim));
    const QSizeF seen = bounds().size() / enlargement;
    painter.save();
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setClipPath(lens, Qt::IntersectClip);
    painter.fillRect(bounds(), Qt::white);
    painter.translate(bounds().center());
    painter.scale(enlargement, enlargement);
    painter.translate(-point_ - window_->frame().topLeft());
    window_->layer()->paint(painter, QRectF(point_ - QPointF(seen.width(), seen.height()) / 2, seen));
    painter.restore();
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(QPen(QColor(0, 0, 0, 70), rim));
    painter.drawPath(lens);
}
