#pragma once

#include "Platform/Views/Presentation/UIViewControllerTransitionCoordinator.h"

#include <QRectF>

class AnimationPace;
class UIViewControllerAnimatedTransitioning;
class UIViewControllerInteractiveTransitioning;

// The information that an animator needs about its transition.
class UIViewControllerContextTransitioning : public UIViewControllerTransitionCoordinator
{
public:
    struct Side
    {
        std::shared_ptr<UIViewController> controller;
        std::shared_ptr<UIView> view;
        // In container coordinates. Empty means off screen.
        QRectF initialFrame, finalFrame;
    };

    struct Leaders
    {
        std::shared_ptr<UIViewControllerAnimatedTransitioning> animator;
        // Null unless the transition is interactive.
        std::shared_ptr<UIViewControllerInteractiveTransitioning> interactor;
    };

    UIViewControllerContextTransitioning(std::shared_ptr<UIView> container, Side from, Side to, Leaders leaders,
                                         bool animated);
    ~UIViewControllerContextTransitioning() override;

    UIView *containerView() const override { return container_.get(); }
    std::shared_ptr<UIViewController> viewController(UITransitionSide side) const override
    {
        return at(side).controller;
    }
    const std::shared_ptr<UIView> &view(UITransitionSide side) const { return at(side).view; }
    QRectF initialFrame(UITransitionSide side) const { return at(side).initialFrame; }
    QRectF finalFrame(UITransitionSide side) const { return at(side).finalFrame; }
    bool transitionWasCancelled() const { return isCancelled(); }

    // Every animator must call this exactly once.
    void completeTransition(bool didComplete);

    // For interactive transitions.
    void updateInteractiveTransition(double percentComplete) { percentComplete_ = percentComplete; }
    void finishInteractiveTransition() { endInteraction(false); }
    void cancelInteractiveTransition() { endInteraction(true); }
    // Starts the animator, with its own pace if one is given.
    void animate(std::shared_ptr<AnimationPace> pace = {});

    // For containers and presentation controllers. Appearance callbacks may still change the final frame.
    void setFinalFrame(UITransitionSide side, const QRectF &frame)
    {
        (side == UITransitionSide::From ? from_ : to_).finalFrame = frame;
    }
    // `ended` runs once the animator is done.
    void run(std::function<void(bool didComplete)> ended);

private:
    const Side &at(UITransitionSide side) const { return side == UITransitionSide::From ? from_ : to_; }
    std::shared_ptr<UIViewControllerContextTransitioning> self();

    std::shared_ptr<UIView> container_;
    Side from_, to_;
    Leaders leaders_;
    std::shared_ptr<AnimationPace> pace_;
    std::function<void(bool)> ended_;
    bool ignoresTouches_ = false;
    // With reduced motion, so that a screen that closes itself outlives the call, as with animations.
    bool endsLater_ = false;
};
