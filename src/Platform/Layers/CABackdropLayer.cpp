#include "Platform/Layers/CABackdropLayer.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Layers/Blur.h"

#include <QPaintEngine>
#include <QPainter>

const Fields &CABackdropLayer::fields() const
{
    static const Fields table = CALayer::fields().with({
        field("blurRadius", &CABackdropLayer::blurRadius_),
        field("overlayColor", &CABackdropLayer::overlayColor_),
    });
    return table;
}

void CABackdropLayer::drawContents(QPainter &painter)
{
    const auto *canvas = dynamic_cast<const QImage *>(painter.paintEngine()->paintDevice());
    const QRect area = canvas ? painter.deviceTransform().mapRect(bounds()).toRect() & canvas->rect() : QRect();
    if (area.isEmpty()) {
        painter.fillRect(bounds(), overlayColor_);
        return;
    }
    const QImage behind = canvas->copy(area);
    if (behind != behind_ || overlayColor_ != blurredUnder_ || blurRadius_ != blurredBy_)
        blur(behind, painter.device()->devicePixelRatioF());
    painter.save();
    painter.setClipRect(bounds(), Qt::IntersectClip);
    painter.resetTransform();
    painter.drawImage(painter.deviceTransform().inverted().map(QPointF(area.topLeft())), blurred_);
    painter.restore();
}

void CABackdropLayer::blur(const QImage &behind, double scale)
{
    behind_ = behind;
    blurredUnder_ = overlayColor_;
    blurredBy_ = blurRadius_;
    // Blurring a downscaled image and scaling it back up looks the same and is faster.
    constexpr int reduction = 8;
    const QSize size = (behind.size() / reduction).expandedTo({1, 1});
    const QImage small = behind.scaled(size, Qt::IgnoreAspectRatio, Qt::SmoothTransformation)
                             .convertToFormat(QImage::Format_ARGB32_Premultiplied);
    blurred_ = blurred(small, blurRadius_ * scale / reduction, BlurEdge::Extended);
    blurred_.setDevicePixelRatio(1);
    QPainter(&blurred_).fillRect(blurred_.rect(), overlayColor_);
    blurred_ = blurred_.scaled(behind.size(), Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    blurred_.setDevicePixelRatio(scale);
}
