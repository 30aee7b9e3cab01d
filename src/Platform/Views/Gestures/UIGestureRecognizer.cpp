/*
 * Decides which gesture wins among recognisers with the same touches. Subclasses ask for a state
 * with setState(), which stores the wish while another must fail first, turns it into a failure if
 * something forbids it, or passes it to enter(). There the state changes, rivals fail, actions run
 * and waiting recognisers get their turn. All this relies on the dispatcher's list of watched
 * recognisers, which resetIfOver() leaves at the end.
 */
#include "Platform/Views/Gestures/UIGestureRecognizer.h"

#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Platform/Views/UIView.h"

using enum UIGestureState;

UIGestureRecognizer::UIGestureRecognizer(std::function<void()> action)
{
    if (action)
        addAction(std::move(action));
}

void UIGestureRecognizer::setEnabled(bool enabled)
{
    enabled_ = enabled;
    if (!enabled)
        cancel();
}

QPointF UIGestureRecognizer::locationIn(const UIView *view) const
{
    QPointF sum;
    for (const auto &touch : touches_)
        sum += touch->locationIn(view);
    // The centre of the touches: (0, 0) and (10, 20) give (5, 10). Without touches it is the
    // origin, not a division by zero.
    return touches_.empty() ? sum : sum / double(touches_.size());
}

bool UIGestureRecognizer::isRecognized() const
{
    return state_ == Began || state_ == Changed || state_ == Ended;
}

bool UIGestureRecognizer::sharesTouchesWith(const UIGestureRecognizer &other) const
{
    return std::ranges::any_of(
        touches_, [&](const auto &touch) { return std::ranges::find(other.touches_, touch) != other.touches_.end(); });
}

bool UIGestureRecognizer::goesWith(UIGestureRecognizer &other)
{
    // The consent of either delegate is enough.
    return (delegate_ && delegate_->gestureRecognizerShouldRecognizeWith(*this, other))
        || (other.delegate_ && other.delegate_->gestureRecognizerShouldRecognizeWith(other, *this));
}

bool UIGestureRecognizer::waitsFor(UIGestureRecognizer &other)
{
    return other.isAwaitedBy(*this)
        || std::ranges::any_of(required_, [&](const auto &required) { return required == &other; })
        || (delegate_ && delegate_->gestureRecognizerShouldRequireFailureOf(*this, other));
}

bool UIGestureRecognizer::hasToWait()
{
    // Only watched recognisers count: one without a touch has nothing to fail at and would block
    // this one for good.
    return std::ranges::any_of(TouchDispatcher::shared().watching(), [this](const auto &other) {
        return other.get() != this && other->state_ == Possible && waitsFor(*other);
    });
}

bool UIGestureRecognizer::mayBegin()
{
    // The actions of a removed view may refer to an owner or to data that has gone.
    if (view_ && !view_->window())
        return false;
    for (const auto &other : TouchDispatcher::shared().watching()) {
        if (other.get() != this && other->isRecognized() && sharesTouchesWith(*other) && !goesWith(*other))
            return false;
    }
    // The touched view can prevent its superviews' gestures from beginning, as a button does for taps.
    UIView *touched = touches_.empty() ? nullptr : touches_.front()->view().get();
    return (!view_ || view_->gestureRecognizerShouldBegin(*this))
        && (!touched || touched == view_ || touched->gestureRecognizerShouldBegin(*this))
        && (!delegate_ || delegate_->gestureRecognizerShouldBegin(*this));
}

void UIGestureRecognizer::setState(UIGestureState state)
{
    // An ended gesture keeps its state until resetIfOver(), so late requests do nothing.
    if (state_ == Ended || state_ == Cancelled || state_ == Failed)
        return;
    if (state_ != Possible) {
        // A gesture that has begun can't fail: its actions have to learn that it is over.
        enter(state == Failed ? Cancelled : state);
        return;
    }
    // No action has run yet, so a cancellation is just a failure here, and Changed without Began
    // is ignored.
    if (state != Began && state != Ended) {
        if (state == Failed || state == Cancelled)
            enter(Failed);
        return;
    }
    if (hasToWait()) {
        // enter() asks for this state again when an awaited recogniser fails, and all checks are
        // then repeated.
        wanted_ = state;
        return;
    }
    if (!mayBegin()) {
        enter(Failed);
        return;
    }
    enter(state);
}

void UIGestureRecognizer::enter(UIGestureState state)
{
    // An action may drop the last other reference to this recogniser.
    const auto keptAlive = weak_from_this().lock();
    const bool wasRecognized = isRecognized();
    state_ = state;
    wanted_ = Possible;
    // A copy, as resets shorten the dispatcher's list meanwhile.
    const auto watching = TouchDispatcher::shared().watching();
    if (isRecognized() && !wasRecognized) {
        // Rivals fail before the actions run. As state_ is already set, a recogniser released by
        // such a failure finds this one in mayBegin().
        for (const auto &other : watching) {
            if (other.get() != this && other->state_ == Possible
                && (other->waitsFor(*this) || (sharesTouchesWith(*other) && !goesWith(*other))))
                other->enter(Failed);
        }
    }
    if (state != Failed)
        runActions();
    if (state == Failed) {
        // Only a failure releases those that wait; a success has made them fail above.
        for (const auto &other : watching) {
            if (other->wanted_ != Possible && other->waitsFor(*this))
                other->setState(other->wanted_);
        }
    }
    resetIfOver();
}

void UIGestureRecognizer::runActions()
{
    // A copy, so that an action can add others.
    const auto actions = actions_;
    for (const auto &action : actions)
        action();
}

void UIGestureRecognizer::cancel()
{
    if (state_ == Possible && touches_.empty() && wanted_ == Possible)
        return;
    setState(Cancelled);
}

void UIGestureRecognizer::viewDestroyed()
{
    view_ = nullptr;
    // Ends a gesture in progress without running its actions, which usually refer to the view or its owner.
    if (!touches_.empty())
        state_ = Failed;
}

void UIGestureRecognizer::resetIfOver()
{
    const bool isOver = state_ == Ended || state_ == Cancelled || state_ == Failed;
    const bool isTouched = std::ranges::any_of(touches_, [](const auto &touch) {
        return touch->phase() != UITouchPhase::Ended && touch->phase() != UITouchPhase::Cancelled;
    });
    // While a finger is down the state stays final, so the same touches can't start the gesture
    // again. During a delivery nothing is reset either; the dispatcher calls this again
    // afterwards.
    if (!isOver || isTouched || TouchDispatcher::shared().isDispatching())
        return;
    touches_.clear();
    state_ = Possible;
    wanted_ = Possible;
    reset();
    TouchDispatcher::shared().stopWatching(*this);
}
