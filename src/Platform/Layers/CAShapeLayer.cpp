/*
 * Fills a path and then strokes over it, expressing both partial strokes and custom dashes as a
 * QPen dash pattern, and adds the shape's values to the field table inherited from CALayer.
 */
#include "Platform/Layers/CAShapeLayer.h"

#include "Platform/Foundation/Fields.h"

#include <QPainter>

const Fields &CAShapeLayer::fields() const
{
    static const Fields table = CALayer::fields().with({
        field("path", &CAShapeLayer::path_),
        field("fillColor", &CAShapeLayer::fillColor_),
        field("fillRule", &CAShapeLayer::fillRule_),
        field("strokeColor", &CAShapeLayer::strokeColor_),
        field("lineWidth", &CAShapeLayer::lineWidth_),
        field("strokeStart", &CAShapeLayer::strokeStart_),
        field("strokeEnd", &CAShapeLayer::strokeEnd_),
        field("lineCap", &CAShapeLayer::lineCap_),
        field("lineDashPattern", &CAShapeLayer::lineDashPattern_),
    });
    return table;
}

void CAShapeLayer::drawContents(QPainter &painter)
{
    if (fillColor_.alpha() > 0) {
        // The rule is set on a copy, so fillRule_ decides and path_ stays unchanged.
        QPainterPath filled = path_;
        filled.setFillRule(fillRule_);
        painter.fillPath(filled, fillColor_);
    }
    // The width check also keeps the divisions below from dividing by zero.
    if (strokeColor_.alpha() == 0 || lineWidth_ <= 0 || strokeStart_ >= strokeEnd_)
        return;
    QPen pen(strokeColor_, lineWidth_, Qt::SolidLine, lineCap_, Qt::MiterJoin);
    if (strokeStart_ > 0 || strokeEnd_ < 1) {
        // Draw a partial stroke as a gap followed by one dash. QPen measures dashes in line widths.
        const double length = path_.length() / lineWidth_;
        // With length 50, start 0.25 and end 0.75, the pattern is 25 on and 100 off, and offset
        // 112.5 leaves 12.5 of gap before the dash.
        pen.setDashPattern({length * (strokeEnd_ - strokeStart_), length * 2});
        pen.setDashOffset(strokeStart_ > 0 ? length * (2 + strokeEnd_ - 2 * strokeStart_) : 0);
    } else if (!lineDashPattern_.isEmpty()) {
        QList<qreal> dashes;
        for (const QVariant &length : lineDashPattern_)
            dashes.append(length.toDouble() / lineWidth_);
        // An odd list is repeated so that dashes and gaps pair up: 4, 2, 1 becomes 4, 2, 1, 4, 2,
        // 1.
        if (dashes.size() % 2)
            dashes.append(QList<qreal>(dashes));
        pen.setDashPattern(dashes);
    }
    painter.strokePath(path_, pen);
}
