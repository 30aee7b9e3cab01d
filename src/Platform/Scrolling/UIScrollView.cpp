/*
 * Scrolls by moving the origin of the view's bounds: drags, animations and jumps all pass through
 * setBounds(), which tells the delegate. A pan runs through beginDragging(), drag() and
 * panEnded(), which then chooses between a glide to a page, a coast to the delegate's target and
 * free deceleration. These run frame by frame in move() until their last step or until stop(),
 * which beginDragging() and setContentOffset() call first. reachable() gives the range in which
 * the content rests; drags and decelerations leave it only if bouncing is on.
 */
#include "Platform/Scrolling/UIScrollView.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Views/Gestures/UIPinchGestureRecognizer.h"
#include "Platform/Views/KeyboardDrag.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"

#include <cmath>

// Rubber-banding: resistance grows with the overscroll, which never exceeds the view's size.
static double resisted(double beyond, double size)
{
    // With a size of 400, a pull of 200 beyond the edge shows as (1 - 1 / 1.275) * 400, about 86.
    // The sign of the pull is kept, and an empty view doesn't give way at all.
    return size > 0 ? (1 - 1 / (std::abs(beyond) * 0.55 / size + 1)) * std::copysign(size, beyond) : 0;
}

static double withResistance(double offset, double least, double most, double size)
{
    // Only the part beyond the range is damped, so the content doesn't jump when it crosses an
    // edge.
    return offset < least ? least + resisted(offset - least, size)
        : offset > most   ? most + resisted(offset - most, size)
                          : offset;
}

static Qt::Orientation mainDirection(const QPointF &delta)
{
    // A tie, including no movement at all, counts as vertical.
    return std::abs(delta.x()) > std::abs(delta.y()) ? Qt::Horizontal : Qt::Vertical;
}

namespace {

// Reports each touch, whether or not it becomes a drag.
class ScrollPan : public UIPanGestureRecognizer
{
public:
    ScrollPan(std::function<void()> landed, std::function<void()> lifted)
        : landed_(std::move(landed)), lifted_(std::move(lifted))
    {
    }

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override
    {
        // Comes before the recognizer handles the touch, so that a deceleration has stopped before
        // a drag can begin.
        landed_();
        UIPanGestureRecognizer::touchesBegan(touches, event);
    }
    void reset() override
    {
        UIPanGestureRecognizer::reset();
        // letGo() ignores this unless the touch had stopped a deceleration and no drag is under
        // way.
        lifted_();
    }

private:
    std::function<void()> landed_, lifted_;
};

} // namespace

UIScrollView::UIScrollView(const QRectF &frame)
    : UIView(frame), pan_(std::make_shared<ScrollPan>([this] { hold(); }, guarded(this, [this] { letGo(); })))
{
    setClipsToBounds(true);
    pan_->addAction([this] { followFinger(); });
    pan_->setTouchDelay(0.15);
    addGestureRecognizer(pan_);
    addGestureRecognizer(zoom_.recognizer());
}

const Fields &UIScrollView::fields() const
{
    // The offset is derived from the bounds, so observers of "contentOffset", such as a refresh
    // control, hear of every way of scrolling.
    static const Fields table = UIView::fields().with({
        derived("contentOffset", &UIScrollView::contentOffset, {"bounds"}),
        property("contentSize", &UIScrollView::contentSize, &UIScrollView::setContentSize),
    });
    return table;
}

// Offsets

QRectF UIScrollView::reachable() const
{
    // Content 1000 high in a view 600 high, with insets of 50 above and 20 below, rests between
    // -50 and 1000 + 20 - 600 = 420. If the content fits, the range shrinks to its least offset
    // and the area has no extent on that axis.
    const QSizeF size = bounds().size();
    const QPointF least(-contentInset_.left, -contentInset_.top);
    // Rounding the frame to whole pixels can make it smaller than content that fits, but by less than a pixel.
    const double pixel = 1 / UIScreen::main().scale();
    // At a scale of 2 a pixel is 0.5, so an excess of 0.3 can't be scrolled but one of 0.5 can.
    // The 1e-6 keeps a rounding error from swallowing a full pixel.
    const auto most = [pixel](double start, double end) { return end - start < pixel - 1e-6 ? start : end; };
    return {least,
            QPointF(most(least.x(), contentSize_.width() + contentInset_.right - size.width()),
                    most(least.y(), contentSize_.height() + contentInset_.bottom - size.height()))};
}

QPointF UIScrollView::clamped(const QPointF &offset) const
{
    // std::clamp needs ordered limits; reachable() never ends before it starts.
    const QRectF area = reachable();
    return {std::clamp(offset.x(), area.left(), area.right()), std::clamp(offset.y(), area.top(), area.bottom())};
}

void UIScrollView::setBounds(const QRectF &bounds)
{
    // A mere change of size leaves the offset alone and returns early, without a message to the
    // delegate.
    const QPointF before = contentOffset();
    UIView::setBounds(bounds);
    if (contentOffset() == before)
        return;
    setNeedsLayout();
    didScroll();
    if (delegate_)
        delegate_->scrollViewDidScroll(*this);
}

void UIScrollView::setContentOffset(const QPointF &offset, bool animated)
{
    // A movement still running would overwrite the new offset in its next frame.
    stop();
    if (animated && window() && offset != contentOffset()) {
        // Set after stop(), which clears it. endMovement() uses it to report the end of an
        // animation rather than of a deceleration.
        animated_ = true;
        glideTo(offset, {});
    } else {
        setBounds(QRectF(offset, bounds().size()));
    }
}

void UIScrollView::shiftContentOffset(const QPointF &shift)
{
    // Drags and glides compute their offsets from these points, so they have to move along. With a
    // drag begun at 100 and a shift of 40, a finger 30 further up leads to 170; without this, the
    // next step would jump back to 130.
    for (QPointF *point : {&dragStart_, &glideStart_, &glideTarget_})
        *point += shift;
    setBounds(bounds().translated(shift));
}

void UIScrollView::animateBoundsFrom(const QRectF &bounds, double duration)
{
    if (bounds == this->bounds())
        return;
    // The bounds already have their new value; only the display runs from the old one to it.
    CABasicAnimation delta("bounds", bounds, this->bounds());
    delta.duration = duration;
    // stop() removes the animation by this key.
    layer()->addAnimation(delta, "bounds");
}

void UIScrollView::setScrolledSize(const QSizeF &size)
{
    // A dimension without a metric keeps its present value, so a size with only a height of 900
    // leaves the width alone.
    setContentSize({size.width() == noIntrinsicMetric ? contentSize_.width() : size.width(),
                    size.height() == noIntrinsicMetric ? contentSize_.height() : size.height()});
}

void UIScrollView::setContentSize(const QSizeF &size)
{
    // Has to be worked out before the size changes: only a target that was inside the old range is
    // moved into the new one.
    const bool isTargetInside = clamped(glideTarget_) == glideTarget_;
    if (!change("contentSize", contentSize_, size))
        return;
    // At rest nothing else would correct the offset, so it is pulled into the new range at once.
    if (!dragging_ && !movement_)
        setBounds(QRectF(clamped(contentOffset()), bounds().size()));
    else if (isTargetInside)
        glideTarget_ = clamped(glideTarget_); // a table may turn out shorter than estimated
}

void UIScrollView::setContentInset(const UIEdgeInsets &insets)
{
    // The old insets tell whether the content was at the top: when the top inset goes from 0 to
    // 60, a resting offset of 0 becomes -60. A drag or movement keeps its offset.
    const UIEdgeInsets before = std::exchange(contentInset_, insets);
    if (insets != before)
        setNeedsLayout(); // pinned headers stand below the inset
    // Content that was scrolled to the top stays at the top.
    if (!dragging_ && !movement_ && contentOffset() == QPointF(-before.left, -before.top))
        setBounds(QRectF(QPointF(-insets.left, -insets.top), bounds().size()));
}

void UIScrollView::scrollRectToVisible(const QRectF &rect, bool animated)
{
    // A negative inset hides content beyond the end, but shows none outside the view.
    const auto &[top, left, bottom, right] = contentInset_;
    const QRectF seen =
        inset(bounds(), {std::max(top, 0.0), std::max(left, 0.0), std::max(bottom, 0.0), std::max(right, 0.0)});
    const auto shift = [](double start, double end, double seenStart, double seenEnd) {
        // The smallest move that shows the stretch. If 0 to 600 is seen, a row from 580 to 640
        // needs 40. One from 100 to 900 doesn't fit and gets min(300, 100) = 100, which shows its
        // start rather than its end.
        return start < seenStart ? start - seenStart : end > seenEnd ? std::min(end - seenEnd, start - seenStart) : 0;
    };
    const QPointF delta(shift(rect.left(), rect.right(), seen.left(), seen.right()),
                        shift(rect.top(), rect.bottom(), seen.top(), seen.bottom()));
    // A rectangle that is already visible doesn't interrupt a running movement.
    if (!delta.isNull())
        setContentOffset(clamped(contentOffset() + delta), animated);
}

void UIScrollView::scrollToTop()
{
    if (!scrollsToTop_ || (delegate_ && !delegate_->scrollViewShouldScrollToTop(*this)))
        return;
    setContentOffset({contentOffset().x(), -contentInset_.top}, true);
    if (delegate_)
        delegate_->scrollViewDidScrollToTop(*this);
}

bool UIScrollView::scrollBy(const QPointF &delta, bool animated)
{
    // False means that the step wasn't taken: scrolling is off, a finger is dragging, the axis
    // can't scroll or, further below, the end has been reached.
    if (!isScrollEnabled() || dragging_ || !scrolls(mainDirection(delta)))
        return false;
    // Steps during an animation add to its target, not to the place reached so far: at 40 on the
    // way to 100, another step of 100 leads to 200.
    const QPointF start = animated_ ? glideTarget_ : contentOffset();
    if (pages_ && animated_)
        return true; // one page at a time
    const auto page = [&](double delta, double length) {
        // With paging, any step becomes a full page in its direction: -3 in a view 400 wide turns
        // into -400. An axis without movement stays at 0.
        return pages_ && delta != 0 ? std::copysign(length, delta) : delta;
    };
    const QPointF end = clamped(start + QPointF(page(delta.x(), bounds().width()), page(delta.y(), bounds().height())));
    if (end == contentOffset())
        return false;
    setContentOffset(end, animated || pages_);
    showIndicators();
    // Set after setContentOffset(), whose stop() clears it. It makes endMovement() report the end
    // of a deceleration, as after a flick; a step without animation reports the same after a
    // pause.
    isTurned_ = bool(movement_);
    if (!isTurned_)
        endAfterPause();
    return true;
}

void UIScrollView::scrollIntoView(const QRectF &rect)
{
    const QPointF before = contentOffset();
    const QSizeF size = bounds().size();
    const auto pageAt = [](double place, double length) { return std::floor(place / length) * length; };
    // A zoomed photo is larger than its page.
    const QPointF center = QRectF(rect.topLeft(), rect.size().boundedTo(size)).center();
    // The page that holds the centre: 950 with pages 400 wide gives floor(2.375) * 400 = 800.
    const QPointF page(pageAt(center.x(), size.width()), pageAt(center.y(), size.height()));
    // The qualified name bypasses overrides in subclasses.
    UIScrollView::scrollRectToVisible(pages_ ? QRectF(page, size) : rect, false);
    if (contentOffset() != before)
        endAfterPause();
    UIView::scrollIntoView(rect);
}

// A trackpad moves the view in many small steps, and Tab passes over several rows.
void UIScrollView::endAfterPause()
{
    indicators_.scheduleFadeOut();
    // The next step cancels this timer through stop(), so steps less than 0.1 seconds apart report
    // a single end, after the last one.
    pause_ = Clock::after(0.1, [this] {
        if (delegate_)
            delegate_->scrollViewDidEndDecelerating(*this);
    });
}

// Dragging

bool UIScrollView::scrolls(Qt::Orientation direction) const
{
    const QRectF area = reachable();
    // Content that fits can still be pulled if its axis always bounces, provided that bouncing is
    // on.
    return direction == Qt::Vertical ? area.height() > 0 || (alwaysBouncesVertically_ && bounces_)
                                     : area.width() > 0 || (alwaysBouncesHorizontally_ && bounces_);
}

bool UIScrollView::gestureRecognizerShouldBegin(UIGestureRecognizer &recognizer)
{
    if (&recognizer == zoom_.recognizer().get())
        return zoom_.isPossible();
    if (&recognizer != pan_.get())
        return UIView::gestureRecognizerShouldBegin(recognizer);
    // A nested scroll view leaves the axis that it can't scroll to the outer one.
    const QPointF delta = pan_->translationIn(this);
    return scrolls(mainDirection(delta));
}

UIView *UIScrollView::hitTest(const QPointF &point, const UIEvent *event)
{
    UIView *hit = UIView::hitTest(point, event);
    // While the content is decelerating, the scroll view takes the touch itself, so that stopping
    // it doesn't also press something in the content.
    return hit && isDecelerating() ? this : hit;
}

// A touch stops the deceleration.
void UIScrollView::hold()
{
    if (!isDecelerating())
        return;
    stop();
    // Set after stop(), which clears it, so that letGo() can bring the content to rest if no drag
    // follows.
    isHeld_ = true;
}

void UIScrollView::letGo()
{
    // Once a drag has begun, its stop() has cleared isHeld_, so panEnded() alone decides what
    // follows.
    if (!std::exchange(isHeld_, false) || dragging_)
        return;
    if (pages_)
        glideTo(clamped(glideTarget_), {}); // there may be fewer pages now
    else
        decelerate({}); // bounces back from an overscroll
}

void UIScrollView::followFinger()
{
    const auto keptAlive = weak_from_this().lock(); // a delegate may close the screen
    switch (pan_->state()) {
    case UIGestureState::Began: return beginDragging();
    case UIGestureState::Changed: return drag();
    // A cancelled pan ends like a lifted finger, so that overscrolled content still returns.
    case UIGestureState::Ended:
    case UIGestureState::Cancelled: return panEnded();
    default: break;
    }
}

void UIScrollView::beginDragging()
{
    stop();
    dragging_ = true;
    const QPointF delta = pan_->translationIn(this);
    // Decided once, by the direction in which the drag begins, and kept until it ends.
    lockedTo_ = locksDirection_ ? std::optional(mainDirection(delta)) : std::nullopt;
    // Discard the distance moved before recognition, so that the content doesn't jump.
    pan_->setTranslation({}, this);
    dragStart_ = contentOffset();
    // A view controller as first responder only shows an accessory bar, not a keyboard.
    if (auto *writing = dynamic_cast<UIView *>(window() ? window()->firstResponder() : nullptr);
        writing && keyboardDismissMode_ == UIKeyboardDismissMode::OnDrag)
        writing->resignFirstResponder();
    if (delegate_)
        delegate_->scrollViewWillBeginDragging(*this);
    showIndicators();
}

void UIScrollView::drag()
{
    const QPointF delta = pan_->translationIn(this);
    // Each offset is computed from the start and the whole translation. Adding to the current
    // offset would apply the resistance again to what is already damped.
    QPointF offset = dragStart_;
    // The offset moves against the finger: from 100, a finger 30 to the right leads to 70. An axis
    // that is locked out or can't scroll stays at its start.
    if (lockedTo_ != Qt::Vertical && scrolls(Qt::Horizontal))
        offset.rx() -= delta.x();
    if (lockedTo_ != Qt::Horizontal && scrolls(Qt::Vertical))
        offset.ry() -= delta.y();
    const QRectF area = reachable();
    const QSizeF size = bounds().size();
    offset = bounces_ ? QPointF(withResistance(offset.x(), area.left(), area.right(), size.width()),
                                withResistance(offset.y(), area.top(), area.bottom(), size.height()))
                      : clamped(offset);
    setBounds(QRectF(offset, size));
    dragKeyboard("y", pan_->locationIn(nullptr).y());
}

void UIScrollView::dragKeyboard(const char *what, double value) const
{
    // drag() sends the finger's position as "y", and panEnded() its speed at release as
    // "velocity".
    if (keyboardDismissMode_ == UIKeyboardDismissMode::Interactive)
        NotificationCenter::post(UIKeyboardDragNotification, this, {{what, value}});
}

void UIScrollView::panEnded()
{
    dragKeyboard("velocity", pan_->velocityIn(nullptr).y());
    // Cleared before the delegate is called, so that an offset or size that it sets is treated as
    // outside a drag.
    dragging_ = false;
    QPointF velocity = -pan_->velocityIn(this);
    if (lockedTo_ == Qt::Vertical || !scrolls(Qt::Horizontal))
        velocity.setX(0);
    if (lockedTo_ == Qt::Horizontal || !scrolls(Qt::Vertical))
        velocity.setY(0);

    const QPointF offset = contentOffset();
    const QSizeF size = bounds().size();
    // Converts velocity to deceleration distance, in seconds.
    const double carry = 1 / (1000 * -std::log(decelerationRate_));
    QPointF target = offset + velocity * carry;
    if (pages_) {
        // Move at most one page, in the direction of the drag.
        const auto page = [](double offset, double velocity, double length) {
            const double page = offset / length;
            // Offset 500 with pages of 400 is page 1.25: a flick forward faster than 200 ends at
            // 800, one backward at 400, and a slower release at the nearer page, 400. Without a
            // length the offset stays as it is.
            return length <= 0 ? offset
                               : length
                    * (velocity > 200        ? std::ceil(page)
                           : velocity < -200 ? std::floor(page)
                                             : std::round(page));
        };
        target = {page(offset.x(), velocity.x(), size.width()), page(offset.y(), velocity.y(), size.height())};
    }
    // Kept to see whether the delegate picks another target. If it doesn't, free deceleration gets
    // there by itself.
    const QPointF planned = target;
    // The delegate gets points per millisecond: 1500 per second becomes 1.5.
    willEndDragging(velocity / 1000, target);
    const bool isOut = clamped(offset) != offset;
    // Overscrolled content has to spring back even if it is released without any speed.
    const bool moves = isOut || target != offset;
    if (delegate_)
        delegate_->scrollViewDidEndDragging(*this, moves);
    if (!moves) {
        indicators_.scheduleFadeOut();
        return;
    }
    if (delegate_)
        delegate_->scrollViewWillBeginDecelerating(*this);
    if (pages_)
        glideTo(clamped(target), velocity);
    else if (target != planned)
        coastTo(clamped(target), velocity);
    else
        decelerate(velocity);
}

void UIScrollView::willEndDragging(const QPointF &velocity, QPointF &target)
{
    if (delegate_)
        delegate_->scrollViewWillEndDragging(*this, velocity, target);
}

// Deceleration and animated scrolling

void UIScrollView::move(std::function<Step()> next)
{
    // Applies one offset from next per frame until a step is marked as the last. The number tells
    // this movement from one started later.
    movement_ = Clock::eachFrame([this, next = std::move(next), number = ++movements_] {
        // setBounds() calls the delegate, which may release the view in the middle of the step.
        const auto keptAlive = weak_from_this().lock();
        const Step step = next();
        setBounds(QRectF(step.offset, bounds().size()));
        // A delegate callback in the last step may have started another animation.
        if (step.isLast && number == movements_)
            endMovement();
    });
    showIndicators();
}

void UIScrollView::decelerate(const QPointF &velocity)
{
    // Each axis decelerates independently and springs back if it leaves its range.
    struct Axis
    {
        double velocity, offset = 0;

        void advance(double time, double rate, double least, double most)
        {
            const double edge = std::clamp(offset, least, most);
            if (offset == edge) {
                // Uses the exact sum of the shrinking speed, so the path doesn't depend on the
                // frame rate. At a rate of 0.998, 1000 points per second drop to about 819 in 0.1
                // seconds, over a distance of about 91.
                const double kept = std::pow(rate, time * 1000);
                offset += velocity * (kept - 1) / (1000 * std::log(rate));
                velocity *= kept;
                return;
            }
            constexpr double pull = 14;
            // A critically damped spring, also solved exactly: from 50 outside without speed, 0.1
            // seconds lead to (50 + 70) * exp(-1.4), about 30.
            const double out = offset - edge, drift = velocity + pull * out, fade = std::exp(-pull * time);
            offset = edge + (out + drift * time) * fade;
            velocity = (velocity - pull * drift * time) * fade;
            // Reaching or crossing the edge, or coming within 0.3 of it, ends the spring exactly
            // on the edge and without speed.
            if ((offset - edge) * out <= 0 || std::abs(offset - edge) < 0.3)
                *this = {0, edge};
        }
    };
    // Shared pointers carry the state from frame to frame, since the lambda can't change its own
    // captures.
    auto x = std::make_shared<Axis>(Axis{velocity.x()});
    auto y = std::make_shared<Axis>(Axis{velocity.y()});
    auto last = std::make_shared<double>(Clock::now());
    move([this, x, y, last] {
        const double now = Clock::now(), time = now - std::exchange(*last, now);
        const QRectF area = reachable();
        // Read anew in each frame, so that a shift of the offset in between isn't undone.
        x->offset = contentOffset().x();
        y->offset = contentOffset().y();
        x->advance(time, decelerationRate_, area.left(), area.right());
        y->advance(time, decelerationRate_, area.top(), area.bottom());
        const QPointF offset(x->offset, y->offset);
        const QPointF allowed = clamped(offset);
        // Outside the range the movement goes on, however slow it is, until the spring has brought
        // the content back.
        const bool isOver = std::hypot(x->velocity, y->velocity) < 10 && allowed == offset;
        // Without bouncing, hitting an edge on either axis takes the speed from both, and the next
        // step is the last.
        if (!bounces_ && allowed != offset)
            x->velocity = y->velocity = 0;
        return Step{bounces_ ? offset : allowed, isOver};
    });
}

void UIScrollView::glideTo(const QPointF &target, const QPointF &velocity)
{
    // Start and target are fields rather than captures, so that shiftContentOffset() and
    // setContentSize() can adjust them during the glide.
    glideStart_ = contentOffset();
    glideTarget_ = target;
    const double delta = std::hypot(target.x() - glideStart_.x(), target.y() - glideStart_.y());
    // After a flick the animation starts at the flick's speed; a programmatic one eases in.
    const double speed = std::hypot(velocity.x(), velocity.y());
    // A flick at 1500 points per second with 300 to go would take 0.6 seconds and is limited to
    // 0.45.
    const double duration = speed > 0 ? std::clamp(3 * delta / speed, 0.2, 0.45) : 0.3;
    const auto curve = speed > 0 ? CAMediaTimingFunction::easeOut() : CAMediaTimingFunction::easeInEaseOut();
    move([this, duration, curve, began = Clock::now()] {
        const double part = (Clock::now() - began) / duration;
        const bool isOver = part > 1 - 1e-6; // the frame times may sum to slightly less than the duration
        return Step{isOver ? glideTarget_ : glideStart_ + (glideTarget_ - glideStart_) * curve.at(part), isOver};
    });
}

// Starts at the release velocity and decelerates to the target.
void UIScrollView::coastTo(const QPointF &target, const QPointF &velocity)
{
    const QPointF delta = target - contentOffset();
    const double distance = std::hypot(delta.x(), delta.y());
    // The approach starts at distance * slowing, so this quotient continues the finger's speed:
    // 1200 points per second over 200 points give 6. Outside 4 to 12 the limits win over the
    // matching speed, and the 1.0 avoids a division by zero.
    const double slowing = std::clamp(std::hypot(velocity.x(), velocity.y()) / std::max(distance, 1.0), 4.0, 12.0);
    move([=, began = Clock::now()] {
        const double left = std::exp(-slowing * (Clock::now() - began));
        // The exponential never quite arrives, so the last quarter of a point is skipped.
        const bool isOver = distance * left < 0.25;
        return Step{isOver ? target : target - delta * left, isOver};
    });
}

void UIScrollView::stop()
{
    // Resets all the state of a movement, which is why callers set their own flags afterwards.
    // Telling the delegate is left to endMovement().
    movement_.end();
    pause_.end();
    animated_ = isTurned_ = false;
    isHeld_ = false;
    // A bounds animation from a content change may still be running.
    layer()->removeAnimation("bounds");
    indicators_.scheduleFadeOut();
}

void UIScrollView::endMovement()
{
    // Read before stop() clears them. If the delegate stopped the movement during its last step,
    // moved is false and no end is reported.
    const bool wasProgrammatic = animated_ && !isTurned_, moved = bool(movement_);
    stop();
    if (!delegate_ || !moved)
        return;
    wasProgrammatic ? delegate_->scrollViewDidEndScrollingAnimation(*this)
                    : delegate_->scrollViewDidEndDecelerating(*this);
}

// Indicators

void UIScrollView::showIndicators()
{
    const QRectF area = reachable();
    // An axis whose content fits gets no indicator, even if it can bounce.
    indicators_.show(showsVerticalIndicator_ && area.height() > 0, showsHorizontalIndicator_ && area.width() > 0);
    indicators_.place(area);
}

void UIScrollView::flashScrollIndicators()
{
    showIndicators();
    // Otherwise the end of the drag or movement makes them fade.
    if (!movement_ && !dragging_)
        indicators_.scheduleFadeOut();
}

void UIScrollView::layoutSubviews()
{
    const QSizeF size = bounds().size(), before = std::exchange(laidOutSize_, size);
    // With another width the content gets another height, too, which then corrects the offset.
    const bool hasGrown = size.width() == before.width() && size.height() > before.height();
    // At the end of content 1000 high, a view 600 high is at 400. When it grows to 800, the last
    // valid offset is 200, and without this an empty strip would remain below the content.
    if (hasGrown && !dragging_ && !movement_)
        setBounds(QRectF(clamped(contentOffset()), size));
    indicators_.place(reachable());
}
