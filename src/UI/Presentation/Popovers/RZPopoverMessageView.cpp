/*
 * Shows a text in a coloured strip whose bottom edge rests on a target rectangle, with an arrow
 * hanging below that edge. Both ways of presenting end in presentFromRect, which places the strip,
 * lets resize fit its height and then aligns the arrow. While a button is remembered,
 * layoutSubviews presents again whenever the button's rectangle differs from the stored one.
 */
#include "UI/Presentation/Popovers/RZPopoverMessageView.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr UIEdgeInsets textInsets{5, 10, 5, 10};
static constexpr double smallestHeight = 30, fadeDuration = 0.2;

RZPopoverMessageView::RZPopoverMessageView(const QRectF &frame)
    : UIView(frame), arrowView_(std::make_shared<UIImageView>(UIImage::named("bookNowTipBg"))),
      textLabel_(std::make_shared<UILabel>())
{
    setAutoresizingMask(FlexibleWidth | FlexibleTopMargin);
    setAlpha(0);
    setBackgroundColor(resvanaYellowColor());

    // Starts at the bottom edge, so the arrow lies outside the bounds. The flexible top margin
    // keeps it there when the height changes.
    arrowView_->setFrame({QPointF(0, bounds().height()), arrowView_->frame().size()});
    arrowView_->setAutoresizingMask(FlexibleTopMargin);
    addSubview(arrowView_);

    textLabel_->setFont(resvanaSystemFourteen());
    textLabel_->setTextColor(resvanaNavyBlueColor());
    textLabel_->setNumberOfLines(0);
    textLabel_->setTextAlignment(TextAlignment::Center);
    addSubview(textLabel_);
}

QString RZPopoverMessageView::text() const
{
    return textLabel_->text();
}

void RZPopoverMessageView::setText(const QString &text)
{
    textLabel_->setText(text);
    resize();
}

void RZPopoverMessageView::resize()
{
    const double available = bounds().width() - textInsets.left - textInsets.right;
    const QSizeF size = textLabel_->sizeThatFits({std::max(1.0, available), 0});
    textLabel_->setFrame({textLabel_->frame().topLeft(), size});
    // Grows upwards.
    QRectF place = frame();
    // Only the top edge moves. A text 17 high needs 27 with its insets and gets the minimum of 30,
    // while one 51 high gets 61.
    place.setTop(place.bottom() - std::max(smallestHeight, size.height() + textInsets.top + textInsets.bottom));
    setFrame(place);
    setNeedsLayout();
}

void RZPopoverMessageView::layoutSubviews()
{
    // presentFromRect stores the new rectangle before it changes the frame, so the layout that
    // follows finds them equal and this does not repeat.
    if (superview() && button_ && rectOfButtonIn(*superview()) != rect_)
        presentFromRect(rectOfButtonIn(*superview()), *superview(), false);
    const QSizeF size = textLabel_->frame().size();
    const double last = bounds().width() - textInsets.right - size.width();
    const double wanted = std::floor(arrowView_->frame().center().x() - size.width() / 2);
    // Centres the text over the arrow within the side insets. In a width of 300, a text 100 wide
    // can start between 10 and 190, so an arrow centred at 20 wants -30 and gets 10.
    const double x = std::min(std::max(wanted, textInsets.left), last);
    textLabel_->setFrame({QPointF(x, std::floor((bounds().height() - size.height()) / 2)), size});
}

QRectF RZPopoverMessageView::rectOfButtonIn(const UIView &view) const
{
    constexpr double gap = 6;
    // The negative inset grows the rectangle. A button whose top is at 100 gives 94, which leaves
    // a gap of 6.
    return inset(button_->convertRectTo(button_->bounds(), &view), 0, -gap);
}

void RZPopoverMessageView::presentAbove(UIView &button, UIView &view, bool animated)
{
    button_ = &button;
    // Pending layout must finish first, or the button's old position would be converted.
    view.layoutIfNeeded();
    presentFromRect(rectOfButtonIn(view), view, animated);
}

void RZPopoverMessageView::presentFromRect(const QRectF &rect, UIView &view, bool animated)
{
    ++presentations_;
    rect_ = rect;
    if (superview() != &view) {
        removeFromSuperview();
        setAlpha(0);
        view.addSubview(sharedPointerTo(*this));
    }
    const QRectF before = frame();
    // The new width must be set before resize, which measures the text against it. The bottom edge
    // set here survives resize.
    setFrame({0, rect.top() - before.height(), view.bounds().width(), before.height()});
    resize(); // the text may wrap differently now
    const QSizeF arrow = arrowView_->frame().size();
    // Placed after resize because it needs the final height. The strip starts at x = 0, so the
    // view's x coordinates also hold inside it.
    arrowView_->setFrame({QPointF(std::floor(rect.center().x() - arrow.width() / 2), bounds().height()), arrow});
    if (frame() != before && delegate_)
        delegate_->popoverMessageViewDidUpdateFrame(*this);
    UIView::animate(animated ? fadeDuration : 0, [this] { setAlpha(1); });
}

void RZPopoverMessageView::dismissAnimated(bool animated)
{
    // Forgotten first, so that a layout during the fade does not present the tip again.
    button_ = nullptr;
    if (!animated) {
        removeFromSuperview();
        return;
    }
    UIView::animate(
        fadeDuration, [this] { setAlpha(0); }, guarded(this, [this, presentation = presentations_](bool) {
            // If the tip was presented again during the fade, the count has moved on and this
            // outdated completion must not remove it.
            if (presentations_ == presentation)
                removeFromSuperview();
        }));
}
