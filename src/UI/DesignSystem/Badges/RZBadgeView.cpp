/*
 * Shows a count in a capsule that is transparent at zero and below. setBadgeValue stores the
 * number at once, while the label and the alpha follow in one of three ways: immediately, with a
 * bounce, or after shrinking out. Both animations use the same layer key, so a new one replaces
 * the one still running, and it starts from the transform that is on screen at that moment.
 */
#include "UI/DesignSystem/Badges/RZBadgeView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZBadgeView::RZBadgeView() : badgeLabel_(std::make_shared<UILabel>())
{
    setClipsToBounds(true);
    setUserInteractionEnabled(false);
    setBackgroundColor(resvanaBrightBlueColor());

    badgeLabel_->setFont(resvanaBodySmallerLight());
    badgeLabel_->setTextColor(Qt::white);
    badgeLabel_->setTextAlignment(TextAlignment::Center);
    badgeLabel_->setTranslatesAutoresizingMaskIntoConstraints(false);
    badgeLabel_->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    badgeLabel_->setContentHuggingPriority(UILayoutPriorityRequired, UILayoutConstraintAxis::Vertical);
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical})
        badgeLabel_->setContentCompressionResistancePriority(UILayoutPriorityRequired, axis);
    addSubview(badgeLabel_);
    // The width can't fall below the height, so a single digit sits in a circle; its label is
    // stretched for that, which the weaker horizontal hugging permits. The height of 17 is a low
    // priority and yields to a taller label.
    activate({
        badgeLabel_->leading() == leading() + 4,
        badgeLabel_->trailing() == trailing() - 4,
        badgeLabel_->centerY() == centerY(),
        badgeLabel_->top() >= top(),
        width() >= height(),
        (height() == 17).withPriority(UILayoutPriorityDefaultLow),
    });
    // The count is still 0, so the badge starts out invisible.
    showValue();
}

void RZBadgeView::setBadgeValue(int value, bool animated)
{
    if (std::exchange(badgeValue_, value) == value)
        return;
    if (!animated) {
        // Ends a running bounce or shrink, which would otherwise play on over the new state.
        layer()->removeAllAnimations();
        showValue();
    } else if (value > 0) {
        // A falling count bounces too, as long as it stays above zero.
        jump();
    } else {
        shrinkAway();
    }
}

void RZBadgeView::showValue()
{
    badgeLabel_->setText(QString::number(badgeValue_));
    setAlpha(badgeValue_ > 0 ? 1 : 0);
}

// The layer's model size doesn't change, so an interrupted animation leaves it in its final state.
void RZBadgeView::jump()
{
    // The peak comes at 0.625 * 0.4 = 0.25 seconds, just when the fade-in below ends. That fade is
    // also what brings back a badge whose alpha was 0.
    CAKeyframeAnimation growth("transform",
                               {layer()->presented("transform"), QTransform::fromScale(1.5, 1.5), QTransform()});
    growth.keyTimes = {0, 0.625, 1};
    growth.duration = 0.4;
    growth.timingFunction = CAMediaTimingFunction::linear();
    layer()->addAnimation(growth, "size");
    UIView::animate(0.25, [this] { showValue(); });
}

// Keeps showing the old number until the animation ends.
void RZBadgeView::shrinkAway()
{
    CABasicAnimation shrinking("transform", layer()->presented("transform"), QTransform::fromScale(0.01, 0.01));
    shrinking.duration = 0.35;
    shrinking.timingFunction = CAMediaTimingFunction::easeIn();
    layer()->addAnimation(shrinking, "size");
    // Shares the duration and curve of the shrinking, so the badge is fully transparent when the
    // animation ends and the layer returns to its full model size.
    UIView::animate({.duration = shrinking.duration, .curve = shrinking.timingFunction}, [this] { setAlpha(0); });
}

void RZBadgeView::layoutSubviews()
{
    // Set on each layout, because the height can follow the label.
    layer()->setCornerRadius(bounds().height() / 2);
}
