#include "Platform/TextInput/Editing/TextMagnifier.h"

#include "Platform/Views/UIApplication.h"

#include <QPainter>

static constexpr double lensDiameter = 110;
static constexpr double enlargement = 1.3;

TextMagnifier::TextMagnifier()
{
    setFrame({0, 0, lensDiameter, lensDiameter});
    layer()->setBackdropReach(lensDiameter);
    layer()->setShadowOpacity(0.3);
    layer()->setShadowRadius(6);
    layer()->setShadowOffset({0, 3});
    QPainterPath outline;
    outline.addEllipse(bounds());
    layer()->setShadowPath(outline);
}

void TextMagnifier::magnifyAt(const QPointF &point)
{
    constexpr double distance = 14;
    point_ = point;
    const double least = lensDiameter / 2;
    setCenter({point.x(), std::max(least, point.y() - distance - lensDiameter / 2)});
    setNeedsDisplay();
}

void TextMagnifier::drawRect(QPainter &painter, const QRectF &)
{
    constexpr double rim = 1;
    QPainterPath lens;
    lens.addEllipse(inset(bounds(), rim, rim));
    const QSizeF seen = bounds().size() / enlargement;
    painter.save();
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setClipPath(lens, Qt::IntersectClip);
    painter.fillRect(bounds(), Qt::white);
    painter.translate(bounds().center());
    painter.scale(enlargement, enlargement);
    painter.translate(-point_);
    for (const auto &window : UIApplication::shared().windows()) {
        if (!dynamic_cast<const TextMagnifier *>(window.get())) // two fingers can hold two texts
            window->layer()->paint(painter, QRectF(point_ - QPointF(seen.width(), seen.height()) / 2, seen));
    }
    painter.restore();
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(QPen(QColor(0, 0, 0, 70), rim));
    painter.drawPath(lens);
}
