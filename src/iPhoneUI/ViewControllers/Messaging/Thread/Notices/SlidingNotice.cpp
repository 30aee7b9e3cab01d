/*
 * Moves a view between two positions by swapping two constraints: its top on the superview's top
 * when shown, its bottom there when hidden. The public and protected calls all end in slideTo(),
 * which marks the slide as running; a call made meanwhile is stored in queuedAnimation_ and
 * started when the slide ends. The notice needs a superview first, because the constraints are
 * made in didMoveToSuperview().
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/SlidingNotice.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"

SlidingNotice::SlidingNotice(double minimumHeight)
{
    setTranslatesAutoresizingMaskIntoConstraints(false);
    setHidden(true);
    activate({height() >= minimumHeight});
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] {
        if (tapped_)
            tapped_();
    }));
}

void SlidingNotice::didMoveToSuperview()
{
    UIView::didMoveToSuperview();
    UIView *const host = superview();
    if (!host)
        return;
    activate({leading() == host->leading(), trailing() == host->trailing()});
    shownConstraint_ = top() == host->top();
    hiddenConstraint_ = bottom() == host->top();
    hiddenConstraint_->setActive(true);
}

void SlidingNotice::animateIn(std::function<void()> show, std::function<void()> completion)
{
    if (isSliding_) {
        queuedAnimation_ = [=, this] { animateIn(show, completion); };
        return;
    }
    hold_ = {};
    show();
    setHidden(false);
    slideTo(true, std::move(completion));
}

void SlidingNotice::animateOut(std::function<void()> completion)
{
    if (isSliding_) {
        queuedAnimation_ = [=, this] { animateOut(completion); };
        return;
    }
    hold_ = {};
    slideTo(false, std::move(completion));
}

void SlidingNotice::animateInAndOut(std::function<void()> show, double seconds, std::function<void()> completion)
{
    // With 2 seconds, the notice slides for 0.5, rests for 2 and slides out for 0.5, so it is gone
    // after 3.
    animateIn(std::move(show), guarded(this, [=, this] {
                  if (!isSliding_) // otherwise the next call has begun
                      hold_ = Clock::after(seconds, [=, this] { animateOut(completion); });
              }));
}

void SlidingNotice::slideTo(bool isVisible, std::function<void()> completion)
{
    constexpr double duration = 0.5;
    if (!superview())
        return;
    // Finishes any pending layout first, so that only the change of position is animated.
    superview()->layoutIfNeeded();
    (isVisible ? hiddenConstraint_ : shownConstraint_)->setActive(false);
    (isVisible ? shownConstraint_ : hiddenConstraint_)->setActive(true);
    isSliding_ = true;
    UIView::animate(
        duration, [this] { superview()->layoutIfNeeded(); }, guarded(this, [=, this](bool) {
            // The order matters: the flag is cleared so that the queued call doesn't queue itself
            // again, and the completion comes last so that animateInAndOut() can tell from the
            // flag whether that call has begun a slide.
            isSliding_ = false;
            if (!isVisible)
                setHidden(true);
            if (const auto next = std::exchange(queuedAnimation_, nullptr))
                next();
            if (completion)
                completion();
        }));
}
