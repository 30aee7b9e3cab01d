/*
 * Runs one transition, animated or not, and reports its outcome. run() starts the interactor or
 * else the animator, which ends through completeTransition(); that calls the owner's callback
 * first and the completions of the steps alongside last. movement_ is filled in by the constructor
 * and shared with those steps, so that they take as long as the animator. Without animation the
 * same path is taken with a duration of 0.
 */
#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"

#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Layers/Animation/AnimationPace.h"
#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"

UIViewControllerContextTransitioning::UIViewControllerContextTransitioning(std::shared_ptr<UIView> container, Side from,
                                                                           Side to, Leaders leaders, bool animated)
    : container_(std::move(container)), from_(std::move(from)), to_(std::move(to)), leaders_(std::move(leaders))
{
    // What follows a finger moves even with reduced motion, so that the user can take it back.
    const bool follows = leaders_.interactor && reducesMotion();
    // Here the duration stays 0, so isAnimated() is false. Without its interactor, run() goes
    // straight to the animator.
    if (!animated || (!UIView::areAnimationsEnabled() && !follows)) {
        leaders_.interactor.reset();
        endsLater_ = animated && reducesMotion();
        return;
    }
    movement_.duration = leaders_.animator->transitionDuration(*this);
    if (leaders_.interactor) {
        isInteractive_ = true;
        movement_.curve = CAMediaTimingFunction::linear();
    }
}

UIViewControllerContextTransitioning::~UIViewControllerContextTransitioning()
{
    // Balances run() if the context goes before completeTransition(), which clears the flag and so
    // prevents a second call.
    if (ignoresTouches_)
        UIApplication::shared().endIgnoringInteractionEvents();
}

std::shared_ptr<UIViewControllerContextTransitioning> UIViewControllerContextTransitioning::self()
{
    return sharedPointerTo(*this);
}

void UIViewControllerContextTransitioning::run(std::function<void(bool)> ended)
{
    const auto keptAlive = self();
    ended_ = std::move(ended);
    if (leaders_.interactor) {
        leaders_.interactor->startInteractiveTransition(keptAlive);
    } else if (isAnimated() || endsLater_) {
        ignoresTouches_ = true;
        UIApplication::shared().beginIgnoringInteractionEvents();
        animate();
    } else {
        // Animators also set up the new screen, so run them with animations disabled.
        const bool wereEnabled = UIView::areAnimationsEnabled();
        if (wereEnabled)
            UIView::setAnimationsEnabled(false);
        animate();
        if (wereEnabled) // reduced motion isn't a setting of this application
            UIView::setAnimationsEnabled(true);
    }
}

void UIViewControllerContextTransitioning::animate(std::shared_ptr<AnimationPace> pace)
{
    pace_ = std::move(pace);
    const AnimationPace::Use use(pace_);
    leaders_.animator->animateTransition(self());
    // If the animator has already completed, completeTransition() has started the steps, and this
    // call finds none left.
    begin();
}

void UIViewControllerContextTransitioning::completeTransition(bool didComplete)
{
    // The first call clears the flag and only schedules a second one, which then gets past this
    // point.
    if (std::exchange(endsLater_, false)) {
        Clock::after(0, [this, keptAlive = self(), didComplete] { completeTransition(didComplete); }).release();
        return;
    }
    // Taking the callback out makes a repeated call return below without effect.
    const auto ended = std::exchange(ended_, nullptr);
    if (!ended)
        return;
    const auto keptAlive = self();
    if (pace_ && !didComplete)
        pace_->undo();
    else if (pace_ && pace_->isPaused())
        pace_->run(1);
    if (std::exchange(ignoresTouches_, false))
        UIApplication::shared().endIgnoringInteractionEvents();
    begin(); // without animation it ends at once, and what follows must find the outcome of the steps alongside it
    ended(didComplete);
    // The local copy keeps the animator alive for its last call, while the context lets go of it.
    const auto leaders = std::exchange(leaders_, {});
    leaders.animator->animationEnded(didComplete);
    end();
}
