/*
 * Rounds, masks, borders and shades views through their layers. Gradient and border are extra
 * layers attached to the view, created on the first call, reused later and kept at the view's size
 * by FillingLayer. The corner masks, in contrast, are fixed to the bounds at the time of the call
 * and have to be set again after a resize. A layer has one mask, so roundCorners and
 * outerRoundCorner replace each other's.
 */
#include "UI/ViewUtilities/LayerEffects.h"

#include "Platform/Layers/CAGradientLayer.h"
#include "Platform/Layers/CAShapeLayer.h"

namespace {

// A layer that resizes with its view.
template <class Layer>
struct FillingLayer
{
    std::shared_ptr<Layer> layer;
    // Members are destroyed in reverse order, so this goes before the layer, which the observer
    // knows only by raw pointer.
    Subscription boundsChanged;

    void follow(UIView &view)
    {
        // Keeps a pointer to the bounds, not a copy, so that each run reads the current size.
        const auto fill = [layer = layer.get(), bounds = &view.layer()->bounds()] {
            UIView::performWithoutAnimation([=] { layer->setFrame(*bounds); });
        };
        boundsChanged = view.layer()->observe("bounds", fill);
        // Gives the layer its first frame without waiting for a change.
        fill();
    }
};

// A type of its own, apart from RoundedBorder, so that one view can have both attached.
struct BackgroundGradient : FillingLayer<CAGradientLayer>
{
};
struct RoundedBorder : FillingLayer<CALayer>
{
};
// Remembers which mask outerRoundCorner has set, so that it doesn't remove one from elsewhere.
struct OuterCorner
{
    std::shared_ptr<CAShapeLayer> mask;
};

} // namespace

static std::shared_ptr<CAShapeLayer> maskOf(const UIView &view, const QPainterPath &path)
{
    const auto mask = std::make_shared<CAShapeLayer>();
    mask->setFrame(view.bounds());
    mask->setPath(path);
    return mask;
}

void roundCorners(UIView &view, unsigned corners, const QSizeF &radii)
{
    // A radius on the layer would also round the corners that weren't asked for.
    view.layer()->setCornerRadius(0);
    if (view.bounds().isEmpty())
        return;
    view.layer()->setMask(maskOf(view, roundedCornersPath({{}, view.bounds().size()}, corners, radii)));
}

void outerRoundCorner(UIView &view, UIRectCorner corner, double radius)
{
    // Without a size no mask can be built. The view keeps what it has, so call this after layout.
    if (view.bounds().isEmpty())
        return;
    view.layer()->setCornerRadius(0);
    std::shared_ptr<CAShapeLayer> &mask = view.attached<OuterCorner>().mask;
    if (corner == 0 || radius == 0) {
        if (mask && view.layer()->mask() == mask)
            view.layer()->setMask(nullptr);
        mask = nullptr;
        return;
    }
    const bool isLeft = corner == RectCornerTopLeft || corner == RectCornerBottomLeft;
    const bool isTop = corner == RectCornerTopLeft || corner == RectCornerTopRight;
    QPainterPath square, circle;
    if (std::has_single_bit(unsigned(corner)) && corner <= RectCornerBottomRight) {
        square.addRect(0, 0, radius, radius);
        // The circle's centre lies in the square's corner opposite the rounded one. For top left
        // and radius 10 it is at 10, 10, and subtracting the circle leaves the sliver next to 0,
        // 0. A combination of corners skips this block, and the empty path then hides the whole
        // view.
        circle.addEllipse(QPointF(isLeft ? radius : 0, isTop ? radius : 0), radius, radius);
    }
    mask = maskOf(view, square.subtracted(circle));
    view.layer()->setMask(mask);
}

std::shared_ptr<CAGradientLayer> setBackgroundGradient(UIView &view, const QList<QColor> &colors, double cornerRadius,
                                                       const QPointF &startPoint, const QPointF &endPoint,
                                                       const QList<double> &locations)
{
    const auto asVariants = [](const auto &values) { return QVariantList(values.begin(), values.end()); };
    auto &gradient = view.attached<BackgroundGradient>();
    if (!gradient.layer) {
        gradient.layer = std::make_shared<CAGradientLayer>();
        // Direction and locations are taken on the first call only; colours and corner radius
        // below are set on each call.
        gradient.layer->setStartPoint(startPoint);
        gradient.layer->setEndPoint(endPoint);
        gradient.layer->setLocations(asVariants(locations));
        // Index 0 puts the gradient behind the layer's other sublayers.
        view.layer()->insertSublayer(gradient.layer, 0);
        gradient.follow(view);
    }
    UIView::performWithoutAnimation([&] {
        gradient.layer->setColors(asVariants(colors));
        gradient.layer->setCornerRadius(cornerRadius);
    });
    return gradient.layer;
}

std::shared_ptr<CAGradientLayer> setBackgroundGradientH(UIView &view, const QList<QColor> &colors, double cornerRadius)
{
    // Runs from the middle of the left side to the middle of the right. It shares the view's one
    // gradient, so it doesn't turn a vertical one that already exists.
    return setBackgroundGradient(view, colors, cornerRadius, {0, 0.5}, {1, 0.5});
}

void drawRoundedBounds(UIView &view, double radius, double width, const QColor &color)
{
    auto &border = view.attached<RoundedBorder>();
    if (!border.layer) {
        border.layer = std::make_shared<CALayer>();
        view.layer()->addSublayer(border.layer);
        border.follow(view);
    }
    border.layer->setBorderWidth(width);
    border.layer->setBorderColor(color);
    border.layer->setCornerRadius(radius);
    // The view's own background has to follow the same curve, or its corners would stick out past
    // the border.
    view.layer()->setCornerRadius(radius);
}

void showAsCard(UIView &view)
{
    view.setBackgroundColor(Qt::white);
    // A later roundCorners call sets this radius back to 0.
    view.layer()->setCornerRadius(10);
    view.layer()->setShadowOpacity(0.12);
    view.layer()->setShadowRadius(8);
    view.layer()->setShadowOffset({0, 2});
}
