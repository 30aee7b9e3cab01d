#pragma once

#include <memory>

class UIViewControllerContextTransitioning;

// Moves one screen away and another one in.
class UIViewControllerAnimatedTransitioning
{
public:
    virtual ~UIViewControllerAnimatedTransitioning() = default;

    virtual double transitionDuration(const UIViewControllerContextTransitioning &context) const = 0;
    // Puts the new view into the context's container, moves both, and completes the transition when they have arrived.
    virtual void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) = 0;
    virtual void animationEnded(bool /*didComplete*/) {}
};

// Decides, as a rule with the finger, how far such a movement has come.
class UIViewControllerInteractiveTransitioning
{
public:
    virtual ~UIViewControllerInteractiveTransitioning() = default;

    virtual void startInteractiveTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) = 0;
};
