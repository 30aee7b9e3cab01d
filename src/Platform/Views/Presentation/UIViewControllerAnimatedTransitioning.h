#pragma once

#include <memory>

class UIViewControllerContextTransitioning;

// Animates the transition between two screens.
class UIViewControllerAnimatedTransitioning
{
public:
    virtual ~UIViewControllerAnimatedTransitioning() = default;

    virtual double transitionDuration(const UIViewControllerContextTransitioning &context) const = 0;
    // Adds the new view to the context's container, animates both views, and then completes the transition.
    virtual void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) = 0;
    virtual void animationEnded(bool /*didComplete*/) {}
};

// Drives the progress of a transition, usually from a gesture.
class UIViewControllerInteractiveTransitioning
{
public:
    virtual ~UIViewControllerInteractiveTransitioning() = default;

    virtual void startInteractiveTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) = 0;
};
