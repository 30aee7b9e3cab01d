/*
 * Counts fingers and taps until the required number of both is reached. One timer, timeout_, first
 * limits how long the fingers stay down and then the pause before the next tap. A wrong finger
 * count, a distant next tap or a timeout makes it fail, and reset() clears the counts for the next
 * attempt.
 */
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIView.h"

static constexpr double farthest = 10; // the maximum movement during a tap
static constexpr double betweenTaps = 0.35;
static constexpr double sameSpot = 45; // the maximum distance between the taps of a multi-tap
static constexpr double longestTap = 0.75;

QPointF UITapGestureRecognizer::locationIn(const UIView *view) const
{
    // Gives the place where the latest tap's first finger landed, even after it has lifted.
    return view ? view->convertPointFrom(start_, nullptr) : start_;
}

bool UITapGestureRecognizer::activate()
{
    // Stands in for a plain tap only, so recognisers for several taps or fingers refuse.
    if (!isEnabled() || taps_ != 1 || fingers_ != 1)
        return false;
    start_ = view()->convertPointTo(view()->bounds().center(), nullptr);
    runActions();
    return true;
}

void UITapGestureRecognizer::touchesBegan(const UITouches &touches, const UIEvent &)
{
    if (down_++ == 0) {
        const QPointF before = std::exchange(start_, touches.front()->locationIn(nullptr));
        // The previous position means something only after a completed tap, hence the check of
        // tapped_.
        if (tapped_ > 0 && QLineF(before, start_).length() > sameSpot) {
            setState(UIGestureState::Failed);
            return;
        }
    }
    mostDown_ = std::max(mostDown_, down_);
    timeout_ = Clock::after(longestTap, [this] { setState(UIGestureState::Failed); });
    if (mostDown_ > fingers_)
        setState(UIGestureState::Failed);
}

void UITapGestureRecognizer::touchesMoved(const UITouches &touches, const UIEvent &)
{
    // Movement is checked for one-finger taps only, as start_ belongs to the first finger.
    if (fingers_ == 1 && QLineF(start_, touches.front()->locationIn(nullptr)).length() > farthest)
        setState(UIGestureState::Failed);
}

void UITapGestureRecognizer::touchesEnded(const UITouches &, const UIEvent &)
{
    if (--down_ > 0)
        return;
    if (mostDown_ != fingers_) {
        setState(UIGestureState::Failed);
    } else if (++tapped_ == taps_) {
        timeout_.end();
        setState(UIGestureState::Ended);
    } else {
        // The next tap counts its fingers afresh.
        mostDown_ = 0;
        timeout_ = Clock::after(betweenTaps, [this] { setState(UIGestureState::Failed); });
    }
}

void UITapGestureRecognizer::reset()
{
    tapped_ = 0;
    down_ = mostDown_ = 0;
    timeout_.end();
}
