/*
 * Lays out and animates a bubble over a dimmed backdrop so that its arrow touches the edge of a
 * source rectangle. The static geometry functions choose the side and the tip from the container
 * size and the rectangle. Creating and moving the bubble both go through pinBubble(), which stores
 * the tip in sourcePoint_, and layoutSubviews() turns that point into an offset within the bubble.
 * A bubble has to be created before it can be resized or shown, and hiding ends by removing it.
 */
#include "UI/Presentation/Popovers/RZPopoverView.h"

#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"

static constexpr QSizeF arrowSize(12, 6);
static constexpr double cornerRadius = 3, smallestScale = 0.03;
static constexpr CAMediaTimingFunction fade(0.5, 0, 0.1, 1);

RZPopoverView::RZPopoverView(std::function<void()> touchedOutside)
    : dimmedBackgroundView_(std::make_shared<PopoverBackdrop>(std::move(touchedOutside)))
{
    dimmedBackgroundView_->setClosesOnEscape(true);
    dimmedBackgroundView_->setBackgroundColor(QColor::fromRgbF(0, 0, 0, 0.5f));
    // Added first, so the backdrop lies beneath the bubbles that are added later.
    addSubview(dimmedBackgroundView_);
}

RZPopoverArrowDirection RZPopoverView::arrowDirectionForSize(const QSizeF &container, const QRectF &sourceRect)
{
    // In a container 800 high, a source centred at y = 600 is past 400, so the arrow points down
    // from a bubble above it. A centre at exactly 400 counts as the upper half.
    const bool isInLowerHalf = sourceRect.center().y() > container.height() / 2;
    return isInLowerHalf ? RZPopoverArrowDirection::Down : RZPopoverArrowDirection::Up;
}

QPointF RZPopoverView::sourcePointForSize(const QSizeF &container, const QRectF &sourceRect)
{
    // The tip touches the edge that faces the bubble: for a source from y = 590 to 610 in a
    // container 800 high, that is 590.
    const bool isAbove = arrowDirectionForSize(container, sourceRect) == RZPopoverArrowDirection::Down;
    return {sourceRect.center().x(), isAbove ? sourceRect.top() : sourceRect.bottom()};
}

QSizeF RZPopoverView::maxPopoverContentSizeForSize(const QSizeF &container, const QRectF &sourceRect) const
{
    const UIEdgeInsets &insets = maximumPopoverSizeInsets_;
    const double edge = sourcePointForSize(container, sourceRect).y();
    const bool isAbove = arrowDirectionForSize(container, sourceRect) == RZPopoverArrowDirection::Down;
    // With insets of 5 in a 400 x 800 container and the edge at 590, this gives 590 - 5 = 585. The
    // arrow takes 6 of it, which leaves 390 x 579 for the content. The maximum height fraction
    // isn't counted here; it is a constraint on the bubble.
    const double height = isAbove ? edge - insets.top : container.height() - edge - insets.bottom;
    return {container.width() - insets.left - insets.right, height - arrowSize.height()};
}

std::optional<QSizeF> RZPopoverView::currentBubbleViewContentSize() const
{
    if (!bubbleView_ || !bubbleView_->contentView())
        return {};
    return bubbleView_->contentView()->frame().size();
}

void RZPopoverView::createAndAddPopoverWithContainerSize(const QSizeF &container,
                                                         const std::optional<QSizeF> &desiredContentSize,
                                                         const QRectF &sourceRect,
                                                         const std::shared_ptr<UIView> &contentView)
{
    // An earlier bubble lets go of its content first, so the same content view can be handed to
    // the new one.
    removeBubble();
    bubbleView_ =
        std::make_shared<RZPopoverBubbleView>(arrowDirectionForSize(container, sourceRect), arrowSize, cornerRadius);
    bubbleView_->setTranslatesAutoresizingMaskIntoConstraints(false);
    bubbleView_->setContentView(contentView);
    addSubview(bubbleView_);

    const UIEdgeInsets &insets = maximumPopoverSizeInsets_;
    const QSizeF size = desiredContentSize.value_or(maxPopoverContentSizeForSize(container, sourceRect));
    // The size is a wish below the required limits that follow. A height of 900 in an 800 high
    // view with a fraction of 0.75 is cut to at most 600 instead of causing a conflict.
    bubbleFrameWidthConstraint_ = (bubbleView_->width() == size.width()).withPriority(UILayoutPriorityDefaultHigh);
    bubbleFrameHeightConstraint_ =
        (bubbleView_->height() == size.height() + arrowSize.height()).withPriority(UILayoutPriorityDefaultHigh);
    activate({
        bubbleView_->left() >= left() + insets.left,
        bubbleView_->right() <= right() - insets.right,
        bubbleView_->top() >= top() + insets.top,
        bubbleView_->bottom() <= bottom() - insets.bottom,
        bubbleView_->height() <= height() * maximumPopoverHeightFraction_,
        bubbleFrameWidthConstraint_,
        bubbleFrameHeightConstraint_,
    });
    pinBubble(container, sourceRect);
    layoutIfNeeded();
}

void RZPopoverView::pinBubble(const QSizeF &container, const QRectF &sourceRect)
{
    sourcePoint_ = sourcePointForSize(container, sourceRect);
    bubbleView_->setArrowDirection(arrowDirectionForSize(container, sourceRect));
    // The direction may have flipped, and old pins would hold the opposite edge at the old point.
    deactivate(pins_);
    const bool isBelow = bubbleView_->arrowDirection() == RZPopoverArrowDirection::Up;
    // The vertical pin outranks the size wishes, so a bubble that lacks room shrinks rather than
    // leaving its source. The centring is weaker than both: with an inset of 5 and a source at x =
    // 30, a bubble 200 wide starts at 5, not at -70.
    pins_ = activate({
        // Centred on the source as far as the screen edges allow.
        (bubbleView_->centerX() == left() + sourcePoint_.x()).withPriority(UILayoutPriorityDefaultLow),
        ((isBelow ? bubbleView_->top() : bubbleView_->bottom()) == top() + sourcePoint_.y()).withPriority(999),
    });
}

void RZPopoverView::updateSourcePointWithContainerSize(const QSizeF &container, const QRectF &sourceRect)
{
    if (!bubbleView_)
        return;
    pinBubble(container, sourceRect);
    layoutIfNeeded();
}

void RZPopoverView::layoutSubviews()
{
    dimmedBackgroundView_->setFrame(bounds());
    // The tip is kept in this view's coordinates. For a bubble pushed to x = 5 with its source at
    // x = 30, the arrow goes to 25 instead of the bubble's middle.
    if (bubbleView_)
        bubbleView_->setArrowTipX(sourcePoint_.x() - bubbleView_->frame().left());
}

// Adapts a completion that ignores whether the animation finished.
static std::function<void(bool)> always(std::function<void()> completion)
{
    return [completion = std::move(completion)](bool) {
        if (completion)
            completion();
    };
}

void RZPopoverView::setPopoverContentSize(const QSizeF &size, bool animated, double animationDuration,
                                          std::function<void()> completion)
{
    if (!bubbleView_)
        return;
    // Settles pending changes first, so that the animation contains only the new size.
    layoutIfNeeded();
    // Captures by reference, so it must run before this method returns.
    const auto resize = [&] {
        bubbleFrameWidthConstraint_->setConstant(size.width());
        bubbleFrameHeightConstraint_->setConstant(size.height() + arrowSize.height());
        // Makes layoutSubviews() run again, since the arrow has to follow the bubble's new left
        // edge.
        setNeedsLayout();
        layoutIfNeeded();
    };
    const auto complete = always(std::move(completion));
    if (animated) {
        UIView::animate(animationDuration, resize, complete);
    } else {
        resize();
        complete(true);
    }
}

void RZPopoverView::showPopoverAnimated(bool animated, double animationDuration, std::function<void()> completion)
{
    const auto complete = always(std::move(completion));
    if (!animated || !bubbleView_) {
        complete(true);
        return;
    }
    layoutIfNeeded();
    // Scaling works around the layer's anchor point, so it is updated after the layout has settled
    // and before the scale animation is added.
    bubbleView_->updateLayerAnchorPoint();
    CATransaction transaction;
    // Set before the animations are added, so that it waits for both of them.
    transaction.setCompletion(complete);
    CABasicAnimation fadeIn("opacity", 0.0);
    fadeIn.duration = animationDuration;
    fadeIn.timingFunction = fade;
    layer()->addAnimation(fadeIn, "fadeIn");
    CABasicAnimation expand("transform.scale", smallestScale);
    expand.duration = animationDuration;
    // The control value 1.3 lies above 1, so the bubble grows slightly past its full size before
    // it settles.
    expand.timingFunction = {0.3, 1.3, 0.4, 1};
    bubbleView_->layer()->addAnimation(expand, "bubbleExpand");
}

void RZPopoverView::hidePopoverAnimated(bool animated, double animationDuration, std::function<void()> completion)
{
    // Holds a shared pointer, so the view outlives the animation even if its owner has let go of
    // it.
    const auto end = [self = sharedPointerTo(*this), completion = std::move(completion)](bool) {
        self->removeBubble();
        // The finished fade stays on the layer until it is removed, and would keep the view
        // transparent when it is shown again.
        self->layer()->removeAnimation("fadeOut");
        if (completion)
            completion();
    };
    if (!animated || !bubbleView_) {
        end(true);
        return;
    }
    layoutIfNeeded();
    bubbleView_->updateLayerAnchorPoint();
    CATransaction transaction;
    transaction.setCompletion(end);
    CABasicAnimation fadeOut("opacity", {}, 0.0);
    CABasicAnimation collapse("transform.scale", {}, smallestScale);
    fadeOut.timingFunction = fade;
    collapse.timingFunction = {0, 0, 0.6, 0.4};
    for (CABasicAnimation *animation : {&fadeOut, &collapse}) {
        animation->duration = animationDuration;
        // Together with the next line this holds the final state until `end` runs. Otherwise the
        // full bubble could flash up before it is removed.
        animation->fillMode = FillMode::Forwards;
        animation->removedOnCompletion = false;
    }
    layer()->addAnimation(fadeOut, "fadeOut");
    bubbleView_->layer()->addAnimation(collapse, "bubbleCollapse");
}

void RZPopoverView::removeBubble()
{
    if (!bubbleView_)
        return;
    bubbleView_->setContentView(nullptr);
    bubbleView_->removeFromSuperview();
    // The other methods take a null bubbleView_ to mean that there is no bubble.
    bubbleView_.reset();
}
