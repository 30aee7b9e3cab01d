/*
 * Shows a label or another content view inside a pointed bubble that moves into place while its
 * alpha changes, then hides it after a delay or a tap. The view on screen is held in shown_ until
 * hide() moves it to leaving_, and finishHiding() then detaches it and tells the delegate. A
 * bubble that is fading out therefore no longer counts as visible. The shape and the content view
 * are reused for each showing, so an unfinished fade-out has to be completed before the next one
 * starts.
 */
#include "UI/DesignSystem/Bubbles/SpeechBubble.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Bubbles/GraphicBubble.h"
#include "UI/DesignSystem/Bubbles/ShapedView.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UILabel> makeLabel(const QString &message, bool multiLine)
{
    auto label = std::make_shared<UILabel>();
    label->setFont(resvanaBubble());
    label->setTextColor(Qt::white);
    label->setTextAlignment(TextAlignment::Center);
    // Zero lifts the limit on the number of lines.
    label->setNumberOfLines(multiLine ? 0 : 1);
    label->setLineBreakMode(multiLine ? LineBreakMode::WordWrapping : LineBreakMode::TruncatingTail);
    label->setText(message);
    return label;
}

SpeechBubble::SpeechBubble(double width, const std::shared_ptr<UIView> &contentView, const SpeechBubbleStyle &look)
    : look_(look), shape_(std::make_shared<GraphicBubble>(look.cornerRadius, look.pointLocation, look.pointSize)),
      contentView_(contentView), contentSize_(width, contentView->bounds().height())
{
    shape_->fillColor = look.backgroundColor;
}

// Here `width` is the outer width. With 200 and a padding of 10, the content gets 180, and
// bubbleSize() adds the padding back to reach 200.
SpeechBubble::SpeechBubble(double width, const QString &message, bool multiLine, const SpeechBubbleStyle &look)
    : SpeechBubble(width - 2 * look.horizontalPadding, makeLabel(message, multiLine), look)
{
    // The other constructor took the height of a label that had not been sized yet, so it is
    // measured again at the final width. Rounding up keeps a fraction of a point from clipping the
    // last line.
    contentSize_.setHeight(std::ceil(contentView_->sizeThatFits({contentSize_.width(), 0}).height()));
}

SpeechBubble::~SpeechBubble()
{
    // Detaches a visible and a fading view alike, without calling the delegate.
    for (const auto &view : {shown_, leaving_}) {
        if (view)
            view->removeFromSuperview();
    }
}

QString SpeechBubble::message() const
{
    const auto label = std::dynamic_pointer_cast<UILabel>(contentView_);
    return label ? label->text() : QString();
}

QSizeF SpeechBubble::bubbleSize() const
{
    return contentSize_ + QSizeF(look_.horizontalPadding, look_.verticalPadding) * 2;
}

static unsigned marginOppositePointer(BubbleArrowDirection direction)
{
    // With the arrow pointing up, the bottom margin flexes, so the bubble keeps its distance from
    // the top when the superview is resized.
    switch (direction) {
    case BubbleArrowDirection::Up: return FlexibleBottomMargin;
    case BubbleArrowDirection::Down: return FlexibleTopMargin;
    case BubbleArrowDirection::Left: return FlexibleRightMargin;
    case BubbleArrowDirection::Right: break;
    }
    return FlexibleLeftMargin;
}

void SpeechBubble::showInView(UIView &view, const UIView *belowView, const QPointF &fromPoint, const QPointF &toPoint,
                              bool animated)
{
    if (isVisible())
        return;
    // The fading view still contains contentView_, which is about to move into the new one.
    finishHiding();
    const auto [frame, content] = shape_->placeForPoint(fromPoint, bubbleSize());
    shown_ = std::make_shared<ShapedView>(frame, shape_);
    shown_->setAutoresizingMask(marginOppositePointer(shape_->arrowDirection()));
    shown_->setAlpha(look_.initialAlpha);
    shown_->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { hide(); }));
    contentView_->setFrame(inset(content, look_.horizontalPadding, look_.verticalPadding));
    shown_->addSubview(contentView_);
    // A `belowView` that is not a direct subview of `view` is treated like null.
    if (belowView && belowView->superview() == &view)
        view.insertSubviewBelow(shown_, belowView);
    else
        view.addSubview(shown_);

    const auto arrive = [&] {
        shown_->setAlpha(look_.bubbleAlpha);
        shown_->setFrame(shape_->placeForPoint(toPoint, bubbleSize()).frame);
    };
    if (animated) {
        UIView::animate(look_.showAnimationTime, arrive, guarded(this, [this](bool finished) {
                            if (finished && delegate_)
                                delegate_->speechBubbleDidAppear(*this);
                        }));
    } else {
        arrive();
    }
    // The delay runs from the start of the animation. With the default style, 0.7 of the 3 seconds
    // are spent arriving, which leaves about 2.3 seconds at rest.
    leaves_ = Clock::after(look_.delay, [this] { hide(); });
}

void SpeechBubble::showInView(UIView &view, const UIView *belowView, const QPointF &position, bool animated)
{
    // Y grows downwards: for a position at y 300 and a height of 50, the pointer starts at 350 and
    // rises to 300.
    const double height = shape_->placeForPoint(position, bubbleSize()).frame.height();
    showInView(view, belowView, position + QPointF(0, height), position, animated);
}

void SpeechBubble::hide(bool animated)
{
    // Ended before the visibility check, so no automatic hide stays pending after any call.
    leaves_.end();
    if (!isVisible())
        return;
    if (delegate_)
        delegate_->speechBubbleWillDisappear(*this);
    // From here on isVisible() is false, so a second tap during the fade-out does nothing and a
    // new showing may begin.
    leaving_ = std::exchange(shown_, nullptr);
    if (!animated) {
        finishHiding();
        return;
    }
    UIView::animate(
        look_.hideAnimationTime, [this] { leaving_->setAlpha(0); }, guarded(this, [this, view = leaving_](bool) {
            // The captured view identifies the fade-out this completion belongs to.
            if (leaving_ == view)
                finishHiding();
        }));
}

// Runs before the next show at the latest, so that a late animation completion is a no-op.
void SpeechBubble::finishHiding()
{
    if (!leaving_)
        return;
    // leaving_ is cleared before the delegate is told, so a delegate that shows the bubble again
    // from its callback finds no hiding in progress.
    std::exchange(leaving_, nullptr)->removeFromSuperview();
    if (delegate_)
        delegate_->speechBubbleDidDisappear(*this);
}
