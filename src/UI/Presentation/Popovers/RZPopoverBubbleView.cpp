/*
 * Shapes a plain view into a bubble by masking its layer with a path. The direction and tip
 * setters only request a layout, and layoutSubviews rebuilds the mask from the current bounds. The
 * content is pinned by constraints that leave out the arrow's strip, so they are replaced when the
 * arrow changes sides.
 */
#include "UI/Presentation/Popovers/RZPopoverBubbleView.h"

#include "Platform/Layers/CAShapeLayer.h"

RZPopoverBubbleView::RZPopoverBubbleView(RZPopoverArrowDirection direction, const QSizeF &arrowSize,
                                         double cornerRadius)
    : arrowSize_(arrowSize), cornerRadius_(cornerRadius), maskLayer_(std::make_shared<CAShapeLayer>()),
      arrowDirection_(direction)
{
    setBackgroundColor(Qt::white);
    layer()->setMask(maskLayer_);
}

void RZPopoverBubbleView::setArrowDirection(RZPopoverArrowDirection direction)
{
    if (direction == arrowDirection_)
        return;
    arrowDirection_ = direction;
    pinContentView();
    setNeedsLayout();
}

void RZPopoverBubbleView::setArrowTipX(double x)
{
    if (x == arrowTipX_)
        return;
    arrowTipX_ = x;
    setNeedsLayout();
}

void RZPopoverBubbleView::setContentView(const std::shared_ptr<UIView> &view)
{
    // The old content is detached only if it is still in this bubble, as another view may have
    // taken it over.
    if (contentView_ && contentView_->superview() == this) {
        contentView_->removeFromSuperview();
        contentView_->setTranslatesAutoresizingMaskIntoConstraints(true);
    }
    contentView_ = view;
    // Emptied so that pinContentView does not deactivate constraints that belonged to the previous
    // content.
    contentConstraints_.clear();
    if (!contentView_)
        return;
    contentView_->setTranslatesAutoresizingMaskIntoConstraints(false);
    addSubview(contentView_);
    pinContentView();
}

void RZPopoverBubbleView::pinContentView()
{
    if (!contentView_)
        return;
    deactivate(contentConstraints_);
    const bool isUp = arrowDirection_ == RZPopoverArrowDirection::Up;
    contentConstraints_ = activate({
        contentView_->left() == left(),
        contentView_->right() == right(),
        contentView_->top() == top() + (isUp ? arrowSize_.height() : 0),
        contentView_->bottom() == bottom() - (isUp ? 0 : arrowSize_.height()),
    });
}

void RZPopoverBubbleView::updateLayerAnchorPoint()
{
    // Moving the anchor point shifts the layer, so the frame is saved first and restored
    // afterwards. A tip at 50 in a width of 200 gives an x of 0.25, and a width of zero gives 0
    // instead of a division by zero.
    const QRectF place = frame();
    const double x = place.width() > 0 ? arrowTipX_ / place.width() : 0;
    layer()->setAnchorPoint({x, arrowDirection_ == RZPopoverArrowDirection::Up ? 0.0 : 1.0});
    layer()->setFrame(place);
}

void RZPopoverBubbleView::layoutSubviews()
{
    maskLayer_->setFrame(bounds());
    maskLayer_->setPath(currentMaskLayerPath());
}

// Always has the same path elements, so that the path can be animated.
QPainterPath RZPopoverBubbleView::currentMaskLayerPath() const
{
    const double width = bounds().width(), height = bounds().height(), corner = cornerRadius_;
    const double half = arrowSize_.width() / 2, firstTip = corner + half;
    // Keeps the arrow's base off the rounded corners. With a corner of 8 and an arrow 20 wide, the
    // tip stays between 18 and 182 in a width of 200. The inner max keeps the upper limit from
    // falling below the lower one in a narrow bubble.
    const double tip = std::clamp(arrowTipX_, firstTip, std::max(firstTip, width - firstTip));
    const double top = arrowSize_.height(), side = 2 * corner;

    QPainterPath path(QPointF(0, top + corner));
    path.arcTo(0, top, side, side, 180, -90);
    path.lineTo(tip - half, top);
    path.lineTo(tip, 0);
    path.lineTo(tip + half, top);
    // arcTo first draws a line to the start of its arc, which supplies the straight sides.
    path.arcTo(width - side, top, side, side, 90, -90);
    path.arcTo(width - side, height - side, side, side, 0, -90);
    path.arcTo(0, height - side, side, side, 270, -90);
    path.closeSubpath();
    // The path is built with the arrow on top. For Down it is mirrored, mapping y to height - y.
    return arrowDirection_ == RZPopoverArrowDirection::Up ? path : QTransform(1, 0, 0, -1, 0, height).map(path);
}
