#pragma once

#include "Platform/Views/Presentation/UIViewControllerAnimatedTransitioning.h"

// An alert scales and fades in, and fades out without scaling.
class AlertTransition : public UIViewControllerAnimatedTransitioning
{
public:
    explicit AlertTransition(bool isPresenting) : isPresenting_(isPresenting) {}

    double transitionDuration(const UIViewControllerContextTransitioning &) const override
    {
        return isPresenting_ ? 0.4 : 0.25;
    }
    void animateTransition(const std::shared_ptr<UIViewControllerContextTransitioning> &context) override;

private:
    bool isPresenting_;
};
