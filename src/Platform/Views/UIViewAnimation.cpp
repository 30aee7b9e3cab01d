/*
 * Runs blocks of property changes inside a CATransaction, whose movement describes how the changes
 * are to animate. One application-wide flag, together with the reduced motion setting, decides
 * whether a block gets a movement at all. Transitions build on this: they take a snapshot of the
 * old appearance, apply the changes without animation, then dissolve or flip from the snapshot to
 * the live view.
 */
#include "Platform/Foundation/ReducedMotion.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Layers/Animation/AnimationPace.h"
#include "Platform/Layers/Animation/CAAnimation.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Views/UIView.h"

#include <numbers>

static bool &animationsEnabled()
{
    return singleton([] { return true; });
}

void UIView::animate(const UIViewAnimation &how, const std::function<void()> &changes,
                     std::function<void(bool)> completion)
{
    // Must be open before the block runs and stay open until it returns, since it is the
    // transaction that carries the movement and the completion.
    CATransaction transaction;
    if (completion)
        transaction.setCompletion(std::move(completion));
    // A delay alone is enough: 0 s with a delay of 0.2 s still gets a movement. With animations
    // off, the block and the completion go through the same transaction without one.
    if (areAnimationsEnabled() && how.duration + how.delay > 0) {
        transaction.movement = {how.duration,       how.delay,
                                how.curve,          how.springDamping,
                                how.springVelocity, how.repeats ? std::numeric_limits<double>::infinity() : 1,
                                how.autoreverses};
    }
    changes();
}

void UIView::animate(double duration, const std::function<void()> &changes, std::function<void(bool)> completion)
{
    animate(UIViewAnimation{.duration = duration}, changes, std::move(completion));
}

void UIView::performWithoutAnimation(const std::function<void()> &changes)
{
    const CATransaction transaction;
    // The former value is restored instead of true, so a nested call doesn't switch animations
    // back on for the rest of the outer block.
    const bool wereEnabled = std::exchange(animationsEnabled(), false);
    changes();
    animationsEnabled() = wereEnabled;
}

bool UIView::areAnimationsEnabled()
{
    // There is a pace only while a transition that follows a finger is being set up.
    return animationsEnabled() && (!reducesMotion() || AnimationPace::current());
}

void UIView::setAnimationsEnabled(bool enabled)
{
    animationsEnabled() = enabled;
}

static void dissolve(const std::shared_ptr<UIView> &before, const std::shared_ptr<UIView> &after, double duration,
                     std::function<void(bool)> completion)
{
    // The snapshot becomes a subview of the view it covers, hence bounds and not frame.
    before->setFrame(after->bounds());
    after->addSubview(before);
    const auto arrived = [before, completion = std::move(completion)](bool finished) {
        before->removeFromSuperview();
        if (completion)
            completion(finished);
    };
    UIView::animate(duration, [&] { before->setAlpha(0); }, arrived);
}

// The old snapshot rotates until it is edge-on, then the new content completes the rotation.
static void flip(const std::shared_ptr<UIView> &before, const std::shared_ptr<UIView> &after, double duration,
                 bool isFromLeft, std::function<void(bool)> completion)
{
    // From the left, the snapshot turns from 0 to 90° and the new content from -90° to 0; from the
    // right, the signs are swapped.
    const double quarter = (isFromLeft ? 1 : -1) * std::numbers::pi / 2;
    before->setFrame(after->frame());
    after->superview()->insertSubviewAbove(before, after.get());
    CABasicAnimation away("transform.rotation.y", 0.0, quarter);
    away.duration = duration / 2;
    away.timingFunction = CAMediaTimingFunction::easeIn();
    // Keeps the snapshot edge-on after its half, until the completion removes it.
    away.fillMode = FillMode::Forwards;
    away.completion = [before](bool) { before->removeFromSuperview(); };
    before->layer()->addAnimation(away, "flip");
    CABasicAnimation towards("transform.rotation.y", -quarter, 0.0);
    towards.duration = duration / 2;
    towards.delay = duration / 2;
    towards.timingFunction = CAMediaTimingFunction::easeOut();
    // Holds the new content edge-on during its delay. With a duration of 0.4 s it would otherwise
    // show behind the snapshot for the first 0.2 s.
    towards.fillMode = FillMode::Backwards;
    towards.completion = std::move(completion);
    after->layer()->addAnimation(towards, "flip");
}

void UIView::transition(const std::shared_ptr<UIView> &view, double duration, UIViewTransition transition,
                        const std::function<void()> &changes, std::function<void(bool)> completion)
{
    const bool isSeen = view->window() && !view->bounds().isEmpty();
    if (transition == UIViewTransition::None || !isSeen || !areAnimationsEnabled() || duration <= 0) {
        animate(0, changes, std::move(completion));
        return;
    }
    // Has to be taken before the changes, as it is the only record of the old appearance.
    const std::shared_ptr<UIView> before = view->snapshotView();
    performWithoutAnimation([&] {
        changes();
        // Lays out now, so that subviews are in their new places when the effect starts and don't
        // move during it.
        view->layoutIfNeeded();
    });
    if (transition == UIViewTransition::CrossDissolve)
        dissolve(before, view, duration, std::move(completion));
    else
        flip(before, view, duration, transition == UIViewTransition::FlipFromLeft, std::move(completion));
}
