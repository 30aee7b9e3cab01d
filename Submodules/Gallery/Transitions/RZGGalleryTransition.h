#pragma once

#include "Gallery/Transitions/RZGAnimatedTransitioning.h"
#include "Platform/Foundation/Weak.h"
#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"
#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"

// The base of the transitions between a gallery and its child. It tells both controllers when the transition begins,
// what to animate alongside, and when it ends.
class RZGGalleryTransition : public Object, public UIViewControllerAnimatedTransitioning, public RZGAnimatedTransition
{
public:
    double transitionDuration(const UIViewControllerContextTransitioning &) const override { return 0.3; }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) final;
    void animationEnded(bool didComplete) override;

    UIViewController *fromViewController() const override { return controller(UITransitionSide::From); }
    UIViewController *toViewController() const override { return controller(UITransitionSide::To); }
    bool isCancelled() const override { return context_ && context_->transitionWasCancelled(); }

    void complete();

protected:
    enum class Direction { Appearance, Dismissal };

    explicit RZGGalleryTransition(Direction direction) : direction_(direction) {}

    // Called once both views are in place. Must call animateAlongside() in its animation block.
    virtual void animate(UIViewControllerContextTransitioning &context) = 0;
    void animateAlongside();

    bool isAppearance() const { return direction_ == Direction::Appearance; }
    // In the container's coordinates. Empty for a controller that takes no part.
    QRectF transitioningRect(UITransitionSide side) const;

private:
    UIViewController *controller(UITransitionSide side) const;
    RZGAnimatedTransitioning *participant(UITransitionSide side) const;
    void tellParticipants(void (RZGAnimatedTransitioning::*step)(const RZGAnimatedTransition &));

    const Direction direction_;
    Weak<UIViewControllerContextTransitioning> context_;
};
