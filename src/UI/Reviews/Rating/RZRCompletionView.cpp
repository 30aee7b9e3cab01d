/*
 * Draws a check mark on a disc, sized by its style, and can animate its appearance. The mark sits
 * in a clipping container whose width is either zero or the full disc, so widening the container
 * uncovers it. setVisible() sets the starting state, and layoutSubviews() turns the flag for the
 * mark into frames.
 */
#include "UI/Reviews/Rating/RZRCompletionView.h"

#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

namespace {

struct CompletionViewSizes
{
    double side, glyph;
};

CompletionViewSizes sizesOf(RZRCompletionViewStyle style)
{
    switch (style) {
    case RZRCompletionViewStyle::Default: return {62, 28};
    case RZRCompletionViewStyle::LargeRing: return {80, 36};
    case RZRCompletionViewStyle::Small: return {24, 10};
    }
    // The styles above return, so a new one needs its own case.
    Q_UNREACHABLE();
}

} // namespace

RZRCompletionView::RZRCompletionView(RZRCompletionViewStyle style) : style_(style)
{
    const auto [side, glyph] = sizesOf(style);
    // The ring is a white disc with a green border and mark; the other styles are a green disc
    // with a white mark.
    const bool isRing = style == RZRCompletionViewStyle::LargeRing;
    checkmarkLabel_ = labelWithCustomFont(resvanaFontWithSize(glyph), IconGlyph::tick,
                                          isRing ? resvanaGreenColor() : QColor(Qt::white));
    checkmarkLabel_->setTextAlignment(TextAlignment::Center);
    discView_->setBackgroundColor(isRing ? QColor(Qt::white) : resvanaGreenColor());
    // Half the side makes a circle, such as 31 for a side of 62.
    discView_->layer()->setCornerRadius(side / 2);
    discView_->layer()->setBorderWidth(isRing ? 4 : 0);
    discView_->layer()->setBorderColor(resvanaGreenColor());
    checkmarkContainerView_->setClipsToBounds(true);
    checkmarkContainerView_->addSubview(checkmarkLabel_);
    addSubview(discView_);
    addSubview(checkmarkContainerView_);
    setUserInteractionEnabled(false);
    // Keeps Auto Layout from stretching or squeezing the disc.
    for (const auto axis : {UILayoutConstraintAxis::Horizontal, UILayoutConstraintAxis::Vertical}) {
        setContentHuggingPriority(UILayoutPriorityRequired, axis);
        setContentCompressionResistancePriority(UILayoutPriorityRequired, axis);
    }
}

QSizeF RZRCompletionView::intrinsicContentSize() const
{
    const double side = sizesOf(style_).side;
    return {side, side};
}

void RZRCompletionView::layoutSubviews()
{
    QRectF disc({}, intrinsicContentSize());
    disc.moveCenter(bounds().center());
    discView_->setBounds({{}, disc.size()});
    // Bounds and centre are set instead of the frame, which is not reliable while setVisible() has
    // a scale on the disc.
    discView_->setCenter(disc.center());
    // The label keeps its full size, so the mark stays still while its container widens.
    checkmarkLabel_->setFrame({{}, disc.size()});
    checkmarkContainerView_->setFrame({disc.topLeft(), QSizeF(showsCheckmark_ ? disc.width() : 0, disc.height())});
}

void RZRCompletionView::showCheckmark(bool shows)
{
    showsCheckmark_ = shows;
    setNeedsLayout();
    // Laying out at once puts the new width inside the animation that calls this.
    layoutIfNeeded();
}

void RZRCompletionView::setVisible(bool visible, bool animated)
{
    const bool appears = visible && animated;
    // An animated appearance starts transparent, at 1.5 times the size and with the mark covered.
    // The other cases go straight to their final state.
    discView_->setAlpha(visible && !appears ? 1 : 0);
    discView_->setTransform(appears ? QTransform::fromScale(1.5, 1.5) : QTransform());
    showCheckmark(visible && !appears);
    if (!appears)
        return;
    UIView::animate({.duration = 1, .springDamping = 0.7}, [this] {
        discView_->setAlpha(1);
        discView_->setTransform({});
    });
    // Starts 0.2 seconds late and lasts 0.8, so it ends together with the disc's animation of 1
    // second.
    UIView::animate({.duration = 0.8, .delay = 0.2}, [this] { showCheckmark(true); });
}
