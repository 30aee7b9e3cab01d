#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"
#include "Platform/Views/Presentation/UIViewControllerContextTransitioning.h"

// Holds the animator's animation at a given percentage until it is finished or cancelled.
class UIPercentDrivenInteractiveTransition : public UIViewControllerInteractiveTransitioning
{
public:
    void startInteractiveTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;
    virtual void updateInteractiveTransition(double percentComplete);
    virtual void finishInteractiveTransition();
    virtual void cancelInteractiveTransition();

    double percentComplete() const { return percentComplete_; }
    // The speed after finishing or cancelling; 1 is the animator's normal speed.
    void setCompletionSpeed(double speed) { completionSpeed_ = speed; }

private:
    Weak<UIViewControllerContextTransitioning> context_;
    std::shared_ptr<AnimationPace> pace_;
    double percentComplete_ = 0;
    double completionSpeed_ = 1;
};
