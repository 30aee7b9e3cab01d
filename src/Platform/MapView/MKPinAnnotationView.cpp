/*
 * Paints a red, drop-shaped pin once for each screen scale and shares the picture among the pin
 * views. The constructor sets that picture and an offset that puts the tip, not the middle, on the
 * coordinate; didMoveToSuperview() adds the optional fall. Drawing is in points, with the tip 3
 * points above the lower edge, a distance that drawPin() and the constructor must agree on.
 */
#include "Platform/MapView/MKPinAnnotationView.h"

#include "Platform/Views/UIScreen.h"

#include <QPainter>
#include <QRadialGradient>

#include <map>

static constexpr QSizeF pinSize(28, 38);

static QImage drawPin(double scale)
{
    QImage picture((pinSize * scale).toSize(), QImage::Format_ARGB32_Premultiplied);
    picture.setDevicePixelRatio(scale);
    picture.fill(Qt::transparent);
    QPainter painter(&picture);
    painter.setRenderHint(QPainter::Antialiasing);
    painter.setPen(Qt::NoPen);

    const QPointF tip(pinSize.width() / 2, pinSize.height() - 3);
    QRadialGradient shadow(tip, 7);
    shadow.setColorAt(0, QColor(0, 0, 0, 110));
    shadow.setColorAt(1, Qt::transparent);
    painter.save();
    // Keeps the tip's height fixed under the squash, since 0.6 * 35 + 0.4 * 35 = 35, and flattens
    // the shadow to 2.8 points above and below it.
    painter.translate(0, tip.y() * 0.6);
    painter.scale(1, 0.4);
    painter.setBrush(shadow);
    painter.drawEllipse(tip, 7, 7);
    painter.restore();

    constexpr double radius = 11.5;
    const QPointF head(tip.x(), radius + 1.5);
    QPainterPath drop(tip);
    drop.cubicTo(tip.x() - 2, tip.y() - 7, head.x() - radius, head.y() + 8, head.x() - radius, head.y());
    drop.arcTo(QRectF(head.x() - radius, head.y() - radius, 2 * radius, 2 * radius), 180, -180);
    drop.cubicTo(head.x() + radius, head.y() + 8, tip.x() + 2, tip.y() - 7, tip.x(), tip.y());
    painter.setPen(QPen(Qt::white, 1.5));
    painter.setBrush(QColor(0xe5, 0x29, 0x23));
    painter.drawPath(drop);
    painter.setPen(Qt::NoPen);
    painter.setBrush(Qt::white);
    painter.drawEllipse(head, 4, 4);
    return picture;
}

static UIImage pin()
{
    static std::map<double, UIImage> pins;
    const double scale = UIScreen::main().scale();
    UIImage &drawn = pins[scale];
    if (drawn.isNull())
        drawn = drawPin(scale);
    return drawn;
}

MKPinAnnotationView::MKPinAnnotationView(const std::shared_ptr<MKAnnotation> &annotation,
                                         const QString &reuseIdentifier)
    : MKAnnotationView(annotation, reuseIdentifier)
{
    setImage(pin());
    // The picture's middle is at 19 and the tip at 35, so the middle goes 16 points above the
    // coordinate.
    setCenterOffset({0, 3 - pinSize.height() / 2});
}

void MKPinAnnotationView::didMoveToSuperview()
{
    if (!animatesDrop_ || !superview())
        return;
    performWithoutAnimation([this] { setTransform(QTransform::fromTranslate(0, -200)); });
    animate(0.3, [this] { setTransform({}); });
}
