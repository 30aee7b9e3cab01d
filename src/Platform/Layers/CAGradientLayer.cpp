/*
 * Fills the layer's rounded bounds with a linear gradient between two points, which are scaled
 * from fractions to the size of the bounds when it is drawn.
 */
#include "Platform/Layers/CAGradientLayer.h"

#include "Platform/Foundation/Fields.h"

#include <QPainter>

const Fields &CAGradientLayer::fields() const
{
    static const Fields table = CALayer::fields().with({
        field("colors", &CAGradientLayer::colors_),
        field("locations", &CAGradientLayer::locations_),
        field("startPoint", &CAGradientLayer::startPoint_),
        field("endPoint", &CAGradientLayer::endPoint_),
    });
    return table;
}

void CAGradientLayer::drawContents(QPainter &painter)
{
    const auto inside = [this](const QPointF &part) {
        return bounds().topLeft() + QPointF(part.x() * bounds().width(), part.y() * bounds().height());
    };
    QLinearGradient gradient(inside(startPoint_), inside(endPoint_));
    const qsizetype count = colors_.size();
    for (qsizetype i = 0; i < count; ++i) {
        // Locations count only if there is one for each colour; otherwise three colours are put at
        // 0, 0.5 and 1, and a single one at 0, which avoids dividing by zero.
        const double place = locations_.size() == count ? locations_[i].toDouble()
            : count > 1                                 ? double(i) / double(count - 1)
                                                        : 0;
        // QGradient ignores stops outside 0 to 1, so they are moved to the nearest end.
        gradient.setColorAt(std::clamp(place, 0.0, 1.0), colors_[i].value<QColor>());
    }
    painter.setPen(Qt::NoPen);
    painter.setBrush(gradient);
    painter.drawRoundedRect(bounds(), cornerRadius(), cornerRadius());
}
