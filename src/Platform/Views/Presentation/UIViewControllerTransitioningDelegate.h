/*
 * Offers the hooks through which an application replaces the animator, the interactor or the
 * presentation of a controller. Each one returns null here, so a delegate overrides just those it
 * needs. UIViewController holds its delegate weakly, so somebody else must own it.
 */
#pragma once

#include <memory>

class UIPresentationController;
class UIViewController;
class UIViewControllerAnimatedTransitioning;
class UIViewControllerInteractiveTransitioning;

// Customises a controller's presentation and dismissal. Returning null selects the default.
class UIViewControllerTransitioningDelegate
{
public:
    virtual ~UIViewControllerTransitioningDelegate() = default;

    using Controller = std::shared_ptr<UIViewController>;
    using Animator = std::shared_ptr<UIViewControllerAnimatedTransitioning>;
    using Interactor = std::shared_ptr<UIViewControllerInteractiveTransitioning>;

    virtual Animator animationControllerForPresentedController(const Controller & /*presented*/,
                                                               const Controller & /*presenting*/,
                                                               const Controller & /*source*/)
    {
        return nullptr;
    }
    virtual Animator animationControllerForDismissedController(const Controller & /*dismissed*/) { return nullptr; }
    // Null lets the transition run by itself, without a gesture to drive it.
    virtual Interactor interactionControllerForPresentation(const Animator &) { return nullptr; }
    virtual Interactor interactionControllerForDismissal(const Animator &) { return nullptr; }
    // For controllers whose presentation style is Custom.
    virtual std::shared_ptr<UIPresentationController>
    presentationControllerForPresentedViewController(const Controller & /*presented*/,
                                                     const Controller & /*presenting*/, const Controller & /*source*/)
    {
        // makePresentation() then uses a plain UIPresentationController.
        return nullptr;
    }
};
