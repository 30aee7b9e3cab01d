/*
 * Turns finger events into touches and passes each one first to the gesture recognisers, then to
 * the view that was hit. Landing binds a touch to its view and recognisers; later events only
 * update it. A recogniser that succeeds can take the touch from the view, which is then told of a
 * cancellation, and one that delays touches holds back the view's first event. Finished
 * recognisers are reset only when no delivery is running.
 */
#include "Platform/Views/Gestures/TouchDispatcher.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/Gestures/UIGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"

namespace {

// Stays fixed while the touch moves: the length of a slide is measured from here, and a delayed
// view is told of this point first.
struct TouchOrigin
{
    QPointF location; // in window coordinates
};

} // namespace

QPointF UITouch::locationIn(const UIView *view) const
{
    return view ? view->convertPointFrom(location_, nullptr) : location_;
}

TouchDispatcher &TouchDispatcher::shared()
{
    return singleton([] { return TouchDispatcher(); });
}

// A recognizer and its touches hold each other until the recognizer is reset.
TouchDispatcher::~TouchDispatcher()
{
    for (const auto &recognizer : watching_)
        recognizer->touches_.clear();
}

std::shared_ptr<UITouch> TouchDispatcher::land(const QPointF &point)
{
    UIView *const hit = UIApplication::shared().hitTest(point);
    if (!hit)
        return nullptr;
    // The new touch isn't in fingers_ yet, so this finds only earlier ones on the same view.
    const bool isBusy = !hit->isMultipleTouchEnabled()
        && std::ranges::any_of(fingers_, [&](const Finger &other) { return other.touch->view().get() == hit; });

    auto touch = std::make_shared<UITouch>();
    const double now = Clock::now();
    const double distance = QLineF(point, lastPoint_).length();
    // Taps on one spot at 1.0, 1.3 and 1.7 s count as 1, 2 and 1, since the last gap of 0.4 s is
    // too long.
    const bool isQuick = now - lastTouchDown_ < 0.35 && distance < 40;
    tapCount_ = isQuick ? tapCount_ + 1 : 1;
    // Has to be asked before touchLanded(), which can store this touch as the last one that
    // counted. It would then be compared with itself.
    const bool isHasty = HastyTaps::shared().isHasty(*hit, point);
    HastyTaps::shared().touchLanded(*hit, point);
    if (!isHasty) {
        lastTouchDown_ = now;
        lastPoint_ = point;
    }
    touch->tapCount_ = tapCount_;
    touch->landed_ = now;
    touch->window_ = hit->window();
    touch->location_ = point - hit->window()->frame().topLeft();
    touch->attached<TouchOrigin>().location = touch->location_;
    touch->view_ = sharedPointerTo(*hit);
    // Additional touches on a single-touch view still reach its recognisers, since a pinch needs two.
    touch->isTakenFromView_ = isBusy || isHasty;
    // Goes from the hit view outwards, so inner recognisers get each event before those of their
    // superviews.
    for (UIView *view = hit; view; view = view->superview()) {
        for (const auto &recognizer : view->gestureRecognizers()) {
            if (isHasty && recognizer->recognizesTaps())
                continue;
            UIGestureRecognizerDelegate *const judge = recognizer->delegate_.get();
            if (recognizer->enabled_ && (!judge || judge->gestureRecognizerShouldReceiveTouch(*recognizer, *touch)))
                touch->recognizers_.push_back(recognizer);
        }
    }
    return touch;
}

void TouchDispatcher::touch(int id, UITouchPhase phase, const QPointF &point, const TouchPressure &pressure)
{
    auto finger = std::ranges::find(fingers_, id, &Finger::id);
    if (phase == UITouchPhase::Began) {
        // The id is in use again without an end, so the old touch is cancelled first. This erases
        // from fingers_ and invalidates `finger`, which must not be used in this branch
        // afterwards.
        if (finger != fingers_.end())
            touch(id, UITouchPhase::Cancelled, point);
        // Ignoring events only stops new touches. Those already down go on to their end.
        const auto landed = UIApplication::shared().isIgnoringInteractionEvents() ? nullptr : land(point);
        if (!landed)
            return;
        landed->attached<TouchPressure>() = pressure;
        // Stored before delivery, so that the event's allTouches includes it.
        fingers_.push_back({id, landed});
        deliver(landed);
        return;
    }
    // A touch that hit nothing or was cancelled has no entry, and the rest of its events is
    // dropped.
    if (finger == fingers_.end())
        return;
    // A copy of the pointer, since handlers can change fingers_ during the delivery.
    const auto moved = finger->touch;
    const UIWindow *window = moved->window();
    moved->location_ = point - (window ? window->frame().topLeft() : QPointF());
    moved->phase_ = phase;
    moved->attached<TouchPressure>() = pressure;
    // From 20 points on, a touch has slid. If a gesture has taken it, the place of the last tap is
    // forgotten; otherwise that place grows to include this point.
    if (QLineF(moved->location_, moved->attached<TouchOrigin>().location).length() >= HastyTaps::samePlace) {
        if (isTakenByRecognizer(*moved))
            HastyTaps::shared().touchDragged();
        else
            HastyTaps::shared().touchSlid(point);
        // The next touch then starts a new series with 0 + 1 = 1, even if it comes quickly.
        tapCount_ = 0;
    }
    deliver(moved);
    // Erased only after delivery, so that handlers still find the touch in allTouches.
    if (phase == UITouchPhase::Ended || phase == UITouchPhase::Cancelled)
        std::erase_if(fingers_, [&](const Finger &one) { return one.touch == moved; });
    resetRecognizers();
}

void TouchDispatcher::cancelAll()
{
    while (!fingers_.empty())
        touch(fingers_.back().id, UITouchPhase::Cancelled, fingers_.back().touch->location_);
}

void TouchDispatcher::deliver(const std::shared_ptr<UITouch> &touch)
{
    touch->timestamp_ = Clock::now();
    UIEvent event{{}, touch->timestamp_};
    for (const Finger &finger : fingers_)
        event.allTouches.push_back(finger.touch);
    // Holds back resets until the view has been served too: deliverToView() must still see that a
    // recogniser has just ended. A counter, because handlers can start another delivery.
    ++depth_;
    deliverToRecognizers(touch, event);
    deliverToView(touch, event);
    --depth_;
    resetRecognizers();
}

void TouchDispatcher::deliverToRecognizers(const std::shared_ptr<UITouch> &touch, const UIEvent &event)
{
    const auto recognizers = touch->recognizers_;
    if (touch->phase_ == UITouchPhase::Began) {
        // All recognisers get the touch before the first handler runs. If one succeeds at once, it
        // can then find the others that share the touch.
        for (const auto &recognizer : recognizers) {
            recognizer->touches_.push_back(touch);
            if (std::ranges::find(watching_, recognizer) == watching_.end())
                watching_.push_back(recognizer);
        }
    }
    for (const auto &recognizer : recognizers) {
        // Read anew for each recogniser, as the handler of an earlier one may have made this one
        // fail.
        const UIGestureState state = recognizer->state_;
        if (!recognizer->enabled_ || state == UIGestureState::Failed || state == UIGestureState::Ended
            || state == UIGestureState::Cancelled)
            continue;
        switch (touch->phase_) {
        case UITouchPhase::Began: recognizer->touchesBegan({touch}, event); break;
        case UITouchPhase::Moved: recognizer->touchesMoved({touch}, event); break;
        case UITouchPhase::Ended: recognizer->touchesEnded({touch}, event); break;
        case UITouchPhase::Cancelled: recognizer->touchesCancelled({touch}, event); break;
        case UITouchPhase::Stationary: break;
        }
    }
}

bool TouchDispatcher::isTakenByRecognizer(const UITouch &touch)
{
    // Ended counts as recognised, so the event that completes a tap cancels the touch in the view
    // instead of ending it there.
    return std::ranges::any_of(touch.recognizers_, [](const auto &recognizer) {
        return recognizer->cancelsTouchesInView_ && recognizer->isRecognized();
    });
}

void TouchDispatcher::deliverToView(const std::shared_ptr<UITouch> &touch, const UIEvent &event)
{
    if (touch->isTakenFromView_ || !touch->view_)
        return;
    // A touch keeps its view alive, but not the owner that the actions of a removed control refer to.
    if (!touch->view_->window() || isTakenByRecognizer(*touch)) {
        // Final for this touch, and set before the call so that a nested delivery can't cancel it
        // twice.
        touch->isTakenFromView_ = true;
        if (touch->reachedView_)
            touch->view_->touchesCancelled({touch}, event);
        return;
    }
    // Also covers Began, which is why the switch below does nothing for it.
    if (!touch->reachedView_ && !beginInView(touch, event))
        return;
    switch (touch->phase_) {
    case UITouchPhase::Moved: touch->view_->touchesMoved({touch}, event); break;
    case UITouchPhase::Ended: touch->view_->touchesEnded({touch}, event); break;
    case UITouchPhase::Cancelled: touch->view_->touchesCancelled({touch}, event); break;
    case UITouchPhase::Began:
    case UITouchPhase::Stationary: break;
    }
}

// Returns false if the view doesn't see the touch yet, because a recognizer delays it.
bool TouchDispatcher::beginInView(const std::shared_ptr<UITouch> &touch, const UIEvent &event)
{
    // The view has seen nothing that it would have to take back.
    if (touch->phase_ == UITouchPhase::Cancelled) {
        touch->delay_.end();
        return false;
    }
    // The longest wait among undecided recognisers counts. For a touch that landed at 10.0 s with
    // delays of 0.15 and 0.3, 0.2 s are left at 10.1 s.
    double delay = 0;
    for (const auto &recognizer : touch->recognizers_) {
        if (recognizer->state_ == UIGestureState::Possible)
            delay = std::max(delay, touch->landed_ + recognizer->touchDelay_ - Clock::now());
    }
    // The end of the touch doesn't wait, so that a quick tap still reaches the view.
    if (delay > 1e-6 && touch->phase_ != UITouchPhase::Ended) {
        // One timer is enough. An infinite delay gets none: the view is reached by a later event,
        // once the recogniser is no longer Possible, or by the end.
        if (!touch->delay_ && std::isfinite(delay)) {
            touch->delay_ = Clock::after(
                delay, [this, touch = touch.get(), event] { deliverToView(sharedPointerTo(*touch), event); });
        }
        return false;
    }
    touch->delay_.end();
    touch->reachedView_ = true;
    // A delayed touch may have moved on, but the view must see where it began, e.g. on a slider's knob.
    const QPointF current = std::exchange(touch->location_, touch->attached<TouchOrigin>().location);
    touch->view_->touchesBegan({touch}, event);
    const bool hasMoved = std::exchange(touch->location_, current) != current;
    // After Began, deliverToView() sends Moved itself, but for an ended touch it would go straight
    // to the end and skip the movement.
    if (hasMoved && touch->phase_ == UITouchPhase::Ended)
        touch->view_->touchesMoved({touch}, event);
    return true;
}

void TouchDispatcher::resetRecognizers()
{
    if (depth_ > 0)
        return;
    // A copy, since resetIfOver() erases from watching_ through stopWatching().
    const auto watching = watching_;
    for (const auto &recognizer : watching)
        recognizer->resetIfOver();
}

void TouchDispatcher::stopWatching(const UIGestureRecognizer &recognizer)
{
    std::erase_if(watching_, [&](const auto &one) { return one.get() == &recognizer; });
}
