#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIViewControllerAnimatedTransitioning.h"
#include "Platform/Views/UIViewControllerContextTransitioning.h"

// Holds the animator's movement at the place that it is given, until it may run on or has to go back.
class UIPercentDrivenInteractiveTransition : public UIViewControllerInteractiveTransitioning
{
public:
    void startInteractiveTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
    virtual void updateInteractiveTransition(double percentComplete);
    virtual void finishInteractiveTransition();
    virtual void cancelInteractiveTransition();

    double percentComplete() const { return percentComplete_; }
    // How fast it goes on once it is let go of, 1 being the animator's own speed.
    double completionSpeed() const { return completionSpeed_; }
    void setCompletionSpeed(double speed) { completionSpeed_ = speed; }

private:
    Weak<UIViewControllerContextTransitioning> context_;
    std::shared_ptr<AnimationPace> pace_;
    double percentComplete_ = 0;
    double completionSpeed_ = 1;
};
