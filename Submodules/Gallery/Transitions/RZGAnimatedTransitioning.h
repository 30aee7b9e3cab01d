#pragma once

#include <QRectF>

class UIViewController;

// What a gallery can ask a running transition.
class RZGAnimatedTransition
{
public:
    virtual ~RZGAnimatedTransition() = default;
    virtual UIViewController *fromViewController() const = 0;
    virtual UIViewController *toViewController() const = 0;
    // True if a copy of the picture moves between the screens, so that both must hide their own.
    virtual bool shouldHideImage() const { return false; }
    virtual bool isCancelled() const = 0;
};

// A controller that takes part in gallery transitions.
class RZGAnimatedTransitioning
{
public:
    virtual ~RZGAnimatedTransitioning() = default;
    // Where the travelling picture is in the controller's view.
    virtual QRectF transitioningRectForTransition(const RZGAnimatedTransition &transition) = 0;
    virtual void beginTransition(const RZGAnimatedTransition &) {}
    // Called inside the animation block.
    virtual void animateTransition(const RZGAnimatedTransition &) {}
    // Also called after a cancellation.
    virtual void endTransition(const RZGAnimatedTransition &) {}
};
